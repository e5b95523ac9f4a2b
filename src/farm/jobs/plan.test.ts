import { expect, test } from 'vitest';
import { t } from '@/i18n';
import { followChange, getPlan, writePlan, writePlanChange } from './plan';

const sulfur = { id: '1', amount: 4, unit: 'KILOGRAM_PER_HECTARE', originalProduct: { id: '7', name: 'Sulfur 80' } };
const job = {
  treatments: [sulfur],
  equipment: { name: 'Mist blower', rate: { value: '500', unit: 'LITER_PER_HECTARE' } },
  adjustedWaterPercentage: 100,
  sowPlant: null,
  fields: [{ id: '8', name: 'North' }],
  multiLocationJobType: null,
};
const sow = (beside: string, sown: string) => ({
  sowPlant: {
    newVarietyIds: ['2'],
    varieties: [
      { id: '1', name: beside },
      { id: '2', name: sown },
    ],
  },
});
const copper = { ...sulfur, id: '2', originalProduct: { id: '9', name: 'Copper' } };

test.each<[string, object, [string, string] | undefined]>([
  ['the dose', { treatments: [{ ...sulfur, amount: 2.5 }] }, ['Sulfur 80 (4 kg/ha)', 'Sulfur 80 (2.5 kg/ha)']],
  ['a small dose', { treatments: [{ ...sulfur, amount: 0.004 }] }, ['Sulfur 80 (4 kg/ha)', 'Sulfur 80 (0.004 kg/ha)']],
  ['another product', { treatments: [copper] }, ['Sulfur 80 (4 kg/ha)', 'Copper (4 kg/ha)']],
  ['one more product', { treatments: [copper, sulfur] }, ['–', 'Copper (4 kg/ha)']],
  ['less water', { adjustedWaterPercentage: 80 }, ['Mist blower (500 l/ha)', 'Mist blower (400 l/ha)']],
  ['another field', { fields: [{ id: '9', name: 'South' }] }, ['North', 'South']],
  ['nothing', {}, undefined],
  [
    'names alone',
    { treatments: [{ ...sulfur, id: '3', originalProduct: { id: '7', name: 'Sulphur' } }], dueDate: '2030-01-01' },
    undefined,
  ],
  ['a machine that has no rate', { equipment: { name: 'Tractor' } }, ['Mist blower (500 l/ha)', '–']],
  ['the places that he has marked', { multiLocationJobType: {}, fields: [] }, undefined],
  ['another variety to sow', sow('Barley', 'Oats'), ['Rye', 'Oats']],
  ['what grows beside the sown', sow('Wheat', 'Rye'), undefined],
])('a driver hears of %s that somebody has changed', (_, changes, said) => {
  const marks = 'multiLocationJobType' in changes ? { multiLocationJobType: {} } : {};
  const [had, now] = [
    { ...job, ...marks, ...('sowPlant' in changes && sow('Barley', 'Rye')) },
    { ...job, ...changes },
  ] as unknown as Parameters<typeof getPlan>[0][];
  const change = writePlanChange(getPlan(had), now, 'jobs.planChange.correct', t);
  if (said) expect(change).toContain(`You had: ${said[0]}\nThe record says: ${said[1]}\n`);
  else expect(change).toBeUndefined();
});

test('who changes the machine of his own run goes by that one, and by the dose that he had, not by the one planned since', () => {
  const plan = (amount: number, machine: string) =>
    ({
      ...job,
      treatments: [{ ...sulfur, amount }],
      equipment: { ...job.equipment, name: machine },
    }) as unknown as Parameters<typeof getPlan>[0];
  const followed = followChange(getPlan(plan(4, 'Old')), plan(9, 'Old'), plan(9, 'New'));
  expect(writePlan(followed, t).sort()).toEqual(['New (500 l/ha)', 'North', 'Sulfur 80 (4 kg/ha)']);
});
