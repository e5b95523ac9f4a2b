import { expect, test } from 'vitest';
import { en } from '@/i18n/records/en';
import { makeIntl } from '@/i18n/intl';
import { getCardLines } from './cardLines';
import { getPrintAmount } from './amounts';
import { getNextStep } from './jobTypes';

const { t } = makeIntl('en', en);
type Job = Parameters<typeof getCardLines>[0];
const formatValue = (amount?: number | null) => (amount === null ? 'n/a' : `${amount} l`);
const dose = (id: string, amount: number | null) => ({ product: { id, name: id }, amount, unit: 'LITER' });
const consumption = (...products: object[]) => ({ useFixedUnits: { products } });
const field = (name: string, ...varieties: string[]) => ({ name, varieties: varieties.map((name) => ({ name })) });

test.each<[string, object, string[]]>([
  ['SPRAYING', {}, ['No Cause', 'No Products']],
  [
    'SPRAYING',
    {
      jobCauses: [{ name: 'Aphids' }, { name: 'Scab' }],
      jobConsumption: consumption(dose('Berry guard', 2), dose('Oil', null)),
    },
    ['Aphids / Scab', 'Berry guard (2 l) / Oil (n/a)'],
  ],
  [
    'IRRIGATE_FERTIGATE',
    {
      jobIrrigationZones: [
        { consumption: consumption(dose('Lime', 2)) },
        { consumption: consumption(dose('Lime', 3)) },
        {},
      ],
    },
    ['Lime (5 l)'],
  ],
  ['HARVEST', { fields: [field(' East ', 'Gala ', 'Fuji'), field('West')] }, ['East (Gala, Fuji), West']],
  ['MULTI_LOCATION', { multiLocationJobType: { jobPoints: [{}, {}] } }, ['Locations: 2']],
  ['CUSTOM', { customJobType: { name: 'Pruning' }, equipment: { name: 'Trailer' } }, ['Pruning', 'Trailer']],
  ['CUSTOM', {}, []],
])('the card of a job: %s %o', (jobType, job, lines) => {
  expect(getCardLines({ jobType, ...job } as Job, { t, formatValue })).toEqual(lines);
});

test('the list of a field does not repeat its name', () => {
  const job = { jobType: 'SOW_PLANT', fields: [field('East')] } as Job;
  expect(getCardLines(job, { t, formatValue, skipFields: true })).toEqual([]);
});

test.each([
  [1000, 'KILOGRAM', false, '1000.00 kg'],
  [1000.5, 'KILOGRAM', false, '1.00 tons'],
  [0.4, 'KILOGRAM', false, '400 grams'],
  [0.4, 'KILOGRAM', true, '14.11 oz'],
  [1, 'KILOGRAM', true, '2.20 lbs'],
  [0.4, 'LITER', false, '400 milliliters'],
  [3, 'LITER', true, '101.44 flOz'],
  [38, 'LITER', true, '10.04 gal'],
  [2.5, 'PIECES', true, '3 pieces'],
  [1.5, 'CUBIC_METER', true, '1.50 cubicMeter'],
] as const)('%s %s on an imperial farm: %s reads %s', (amount, unit, isImperial, text) => {
  const print = getPrintAmount(amount, unit, isImperial);
  expect(`${print.value.toFixed(print.precision)} ${print.unit}`).toBe(text);
});

test('the wizard leads from step to step; advisors are asked for neither machines nor people', () => {
  const walk = (jobType: 'SPRAYING' | 'SOW_PLANT' | 'CUSTOM', isAdvisor: boolean) => {
    const steps = ['SelectJobField'];
    for (let step; (step = getNextStep(jobType, steps.at(-1) as 'SelectJobField', isAdvisor));) steps.push(step);
    return steps.slice(1, -1).join(' ');
  };
  expect(walk('SPRAYING', false)).toBe('ConfigureTreatment ConfigureEquipment ConfigureMembers ConfigureJobDateNew');
  expect(walk('SPRAYING', true)).toBe('ConfigureTreatment ConfigureJobDateNew');
  expect(walk('CUSTOM', true)).toBe('ConfigureEquipment ConfigureMembers ConfigureJobDateNew');
  expect(walk('SOW_PLANT', false)).toBe(
    'ConfigureSowPlant ConfigureFieldDistribution ConfigureMembers ConfigureJobDateNew',
  );
});
