import { expect, test } from 'vitest';
import type * as Api from '@/core/graphql/api';
import type { Field } from '@/farm/fields/types';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { filterZones, findFieldsBelow, toggleZone, withGone } from './zones/choice';
import { getCrops, makeIrrigationJobChange, makeIrrigationJobInput, makePlan, planProduct } from './plan';
import { getNextStep, type IrrigationStepName } from './steps';

const zone = (id: string, type: Api.IrrigationSystemEnum, crops: string[] = []) =>
  ({
    id,
    name: `Zone ${id}`,
    type,
    fieldCoverage: [{ field: { varieties: crops.map((crop) => ({ varietyCategory: { id: crop } })) }, coverage: 1 }],
  }) as unknown as IrrigationZone;
const [a, b, c] = [zone('a', 'DRIP', ['strawberry']), zone('b', 'REEL'), zone('c', 'DRIP', ['onion'])];

const treatments = [{ id: 't', amount: 50, unit: 'KILOGRAM_PER_HECTARE' as const }].map((rate) => ({
  ...rate,
  originalProduct: { id: 'p', name: 'Calcium nitrate' },
  originalTreatment: { id: 'use' },
}));

test('a new job names its zones in their order, and nothing that nobody has planned', () => {
  const jobIrrigationZones = [
    { irrigationZone: b, duration: 2400 },
    { irrigationZone: a, duration: 60 },
  ];
  expect(makeIrrigationJobInput({ jobIrrigationZones, treatments }, '2025-03-01')).toEqual({
    jobType: 'IRRIGATE_FERTIGATE',
    dueDate: '2025-03-01',
    jobIrrigationZones: [
      { irrigationZoneId: 'b', duration: 2400 },
      { irrigationZoneId: 'a', duration: 60 },
    ],
    treatments: [{ originalTreatmentId: 'use', amount: 50, unit: 'KILOGRAM_PER_HECTARE' }],
  });
  expect(makeIrrigationJobInput({}, '2025-03-01')).toMatchObject({ jobIrrigationZones: [], treatments: [] });
});

test('a change says only what has changed', () => {
  expect(makeIrrigationJobChange({ treatments: [] })).toEqual({ treatments: [] });
  expect(makeIrrigationJobChange({ assignedAccount: { assignedAccountId: '7' } })).toEqual({ assignedAccountId: '7' });
});

test('who plans a job that is done once more doesn’t say that it is done', () => {
  const job = { completedDate: '2024-05-03T10:00:00', dueDate: '2024-05-03', treatments, jobIrrigationZones: null };
  const plan = makePlan(job as unknown as Parameters<typeof makePlan>[0]);
  expect(makeIrrigationJobInput(plan, '2025-05-03')).not.toHaveProperty('completedDate');
});

const product = (uses: [crop: string, amount: number][]) =>
  ({
    id: 'p',
    name: 'Feed',
    treatments: uses.map(([id, amount]) => ({ id: `for ${id}`, amount, unit: null, varietyCategory: { id } })),
  }) as unknown as Api.ProductFragment;

test.each([
  ['for the crop that grows there', [['apple', 2], ['strawberry', 5]], 5], // prettier-ignore
  ['the first, where no use names the crop', [['apple', 2], ['plum', 3]], 2], // prettier-ignore
  ['none, without any use', [], undefined],
] as [string, [string, number][], number | undefined][])('a product starts with the rate: %s', (_, uses, amount) =>
  expect(planProduct(product(uses), getCrops([{ irrigationZone: a, duration: 0 }]))?.amount).toBe(amount),
);

test.each([
  [
    false,
    [],
    'SelectIrrigationZone IrrigationJobZonesOrder IrrigationJobTreatments IrrigationJobMembers IrrigationJobDate',
  ],
  [
    false,
    treatments,
    'SelectIrrigationZone IrrigationJobZonesOrder IrrigationJobTreatments IrrigationJobTreatmentsConfirmRates IrrigationJobMembers IrrigationJobDate',
  ],
  [true, [], 'SelectIrrigationZone IrrigationJobZonesOrder'],
  [true, treatments, 'IrrigationJobTreatments IrrigationJobTreatmentsConfirmRates'],
  [true, [], 'IrrigationJobTreatments'],
  [true, treatments, 'IrrigationJobMembers'],
])('editing: %s, with products %j, the steps are %s', (isEditing, products, names) => {
  const [first] = names.split(' ') as IrrigationStepName[];
  const steps = [first];
  for (let next = getNextStep(first, { treatments: products }, isEditing); next;)
    next = getNextStep((steps.push(next), next), { treatments: products }, isEditing);
  expect(steps.join(' ')).toBe(names);
});

test('the latest pick is watered first, and a second press takes it out', () => {
  const pick = (...zones: IrrigationZone[]) => zones.reduce(toggleZone, []).map(({ irrigationZone: { id } }) => id);
  expect(pick(a, b, c)).toEqual(['c', 'b', 'a']);
  expect(pick(a, b, c, b)).toEqual(['c', 'a']);
});

test('zones are found by system and name; one that was deleted stays where it can be taken out', () => {
  const writeType = (type: string) => (type === 'DRIP' ? 'Tropf' : 'Trommel');
  const find = (query: string, types: string[] = []) =>
    filterZones([a, b, c], { query, types }, writeType).map(({ id }) => id);
  expect([find(''), find('tropf'), find('zone b'), find('', ['REEL']), find('zone a', ['REEL'])]).toEqual([
    ['a', 'b', 'c'],
    ['a', 'c'],
    ['b'],
    ['b'],
    [],
  ]);
  const planned = [a, c].map((irrigationZone) => ({ irrigationZone, duration: 60 }));
  expect(withGone([b, c], planned)).toEqual([b, c, a]);
});

test('a field that a zone was made of is not drawn a second time', () => {
  const [square, triangle] = [
    [{ x: 1, y: 1 }, { x: 2, y: 1 }, { x: 2, y: 2 }, { x: 1, y: 2 }, { x: 1, y: 1 }],
    [{ x: 5, y: 1 }, { x: 6, y: 1 }, { x: 6, y: 2 }, { x: 5, y: 1 }],
  ]; // prettier-ignore
  const fields = [{ geometry: [square] }, { geometry: [triangle] }, { geometry: [] }] as unknown as Field[];
  const made = { ...a, geometries: [{ geometry: [square.toReversed()] }] } as unknown as IrrigationZone;
  expect(findFieldsBelow(fields, [made])).toEqual(fields.slice(1));
});
