import { expect, test } from 'vitest';
import { FieldTypeEnum } from '@/core/schema/enums';
import { makeCategory, makeField, makeVariety } from '@/farm/fields/testing/makeField';
import type { DraftSowPlant } from '@/farm/jobDraft/types';
import {
  addNewVariety,
  checkIsDuplicateVarietyName,
  dropRemovedVarieties,
  isSowPlantComplete,
  sortOutVarieties,
  startSowPlant,
} from './logic';

const now = new Date(2026, 4, 12, 9);
const metric = { isImperial: false, now };
const grow = (id: string, crop: string, name: string, percentage: number) =>
  makeVariety(name, { id, percentage, varietyCategory: makeCategory(crop) });
const field = makeField({
  id: '1',
  fieldType: FieldTypeEnum.Rows,
  varieties: [grow('a', 'Wheat', 'Bjarne', 60), grow('b', 'Barley', 'Salome', 40)],
});
const [wheat, barley] = field.varieties.map(({ varietyCategory }) => varietyCategory.id);

const type = (change: Partial<DraftSowPlant> = {}): DraftSowPlant => ({
  ...startSowPlant(field, null, now),
  selectedCategoryId: barley,
  newVarietyName: ' Brage ',
  seed: { amount: 1.5, unit: 'KG_PER_HECTARE', name: '' },
  ...change,
});
const print = ({ varieties }: DraftSowPlant) => varieties.map(({ name, percentage }) => `${name} ${percentage}`);

test('the new variety shares the field with the others, and keeps its place when it is renamed', () => {
  const first = addNewVariety(type(), field, metric);
  expect(first.varieties.map(({ name, isNew }) => [name, isNew])).toEqual([
    ['Bjarne', false],
    ['Salome', false],
    ['Brage', true],
  ]);
  expect(first.varieties.reduce((sum, { percentage }) => sum + percentage!, 0)).toBe(100);

  const shares = [20, 30, 50];
  const shared = { ...first, varieties: first.varieties.map((v, i) => ({ ...v, percentage: shares[i] })) };
  expect(print(addNewVariety({ ...shared, newVarietyName: 'Tyra' }, field, metric))).toEqual([
    'Bjarne 20',
    'Salome 30',
    'Tyra 50',
  ]);
});

test('another field type starts again from what the field grows', () => {
  const house = addNewVariety(type({ newFieldType: FieldTypeEnum.GreenHouse }), field, metric);
  const { activeVarieties, varietiesToDelete } = sortOutVarieties(house, field);
  expect(activeVarieties).toMatchObject([{ name: 'Brage', percentage: 100 }]);
  expect(varietiesToDelete.map(({ originalPercentage }) => originalPercentage)).toEqual([60, 40]);

  const left = dropRemovedVarieties(house, field);
  expect(print(left)).toEqual(['Brage 100']); // the server refuses more than a whole field
  const rows = addNewVariety({ ...left, newFieldType: FieldTypeEnum.Rows }, field, metric);
  expect(rows.varieties).toHaveLength(3);

  const open = addNewVariety(type({ newFieldType: FieldTypeEnum.Field }), field, metric);
  expect(sortOutVarieties(open, field).activeVarieties).toMatchObject([
    { name: 'Salome', percentage: 50 },
    { name: 'Brage', percentage: 50 },
  ]);
});

test("on an open field last year's variety is sown again, in its own place", () => {
  const again = type({ newFieldType: FieldTypeEnum.Field, newVarietyName: 'salome' });
  expect(isSowPlantComplete(again, field, [])).toBe(true);
  const sown = addNewVariety(again, field, metric);
  expect(sortOutVarieties(sown, field).activeVarieties).toMatchObject([
    { name: 'salome', isNew: true, percentage: 100 },
  ]);
  expect(isSowPlantComplete({ ...again, newFieldType: FieldTypeEnum.Rows }, field, [])).toBe(false);
});

test('two beds that grow the same have a share each', () => {
  const twins = makeField({ id: '1', varieties: [grow('a', 'Wheat', 'Bjarne', 50), grow('b', 'Wheat', 'Bjarne', 50)] });
  const { varieties } = addNewVariety({ ...type(), varieties: [] }, twins, metric);
  expect(varieties.map(({ percentage }) => percentage)).toEqual([34, 33, 33]);
});

test('beds are stored in metres', () => {
  const { varieties } = addNewVariety(type({ newVarietyWidth: 30, newVarietyLength: 7.5 }), field, {
    isImperial: true,
    now,
  });
  expect(varieties.at(-1)!.width).toBeCloseTo(9.144);
  expect(varieties.at(-1)!.length).toBeCloseTo(2.286);
});

test('another field brings its own varieties, and what was typed of the seed stays', () => {
  const other = makeField({ id: '2', fieldType: FieldTypeEnum.Field, varieties: [grow('c', 'Oats', 'Haga', 100)] });
  const typed = type();
  expect(startSowPlant(field, typed, now)).toBe(typed);
  expect(startSowPlant(other, typed, now)).toMatchObject({
    newFieldType: 'FIELD',
    newVarietyName: ' Brage ',
    varieties: [{ name: 'Haga' }],
  });
});

test.each<[string, Partial<DraftSowPlant>, string[], boolean]>([
  ['all there', {}, ['0,5'], true],
  ['no crop', { selectedCategoryId: null }, [], false],
  ['a blank name', { newVarietyName: ' ' }, [], false],
  ['no unit', { seed: { amount: 1, name: '' } }, [], false],
  ['no amount', { seed: { amount: 0, unit: 'PLANTS', name: '' } }, [], false],
  ['a name that the field has for this crop', { newVarietyName: 'SALOME ' }, [], false],
  ['the same name for another crop', { newVarietyName: 'Salome', selectedCategoryId: wheat }, [], true],
  ['a product without a rate', {}, ['1', ''], false],
  ['open seed details without a name', { showSeedDetails: true }, [], false],
])('%s: complete or not', (_, change, amounts, isComplete) => {
  const treatments = amounts.map((amount) => ({ amount }));
  expect(isSowPlantComplete(type(change), field, treatments)).toBe(isComplete);
  expect(checkIsDuplicateVarietyName(field, type())).toBe(false);
});
