import { expect, test } from 'vitest';
import { FieldTypeEnum } from '@/core/schema/enums';
import {
  autoBalanceTwoVarieties,
  calculateEqualPercentages,
  calculateTotalPercentage,
  createActiveVarietiesKey,
  getActiveVarietiesByFieldType,
  rebalanceVarieties,
  type DraftVariety,
} from './varietyShares';

const make = (name: string, categoryId: string, percentage?: number, isNew = false): DraftVariety => ({
  name,
  categoryId,
  percentage,
  isNew,
  sowDate: '2026-05-03T10:00:00.000Z',
});

test.each([
  [1, 100, 100],
  [3, 34, 33],
  [7, 16, 14],
  [9, 12, 11],
  [34, 34, 2],
  [101, 100, 0],
])('%i varieties: the first one gets %i %%, each other one %i %%', (count, first, each) => {
  const { firstPercentage, equalPercentage } = calculateEqualPercentages(count);
  expect([firstPercentage, equalPercentage]).toEqual([first, each]);
  expect(firstPercentage + (count - 1) * equalPercentage).toBe(100);
});

test('the rest goes to what stands on the field already, by crop and name, and the list keeps its order', () => {
  const all = [make('Gala', '10', 50), make('Fuji', '10', 50), make('New', '1', undefined, true)];
  expect(rebalanceVarieties(all, all).map(({ percentage }) => percentage)).toEqual([33, 34, 33]);
  const crops = ['9', '10', '11'].map((categoryId) => make('Gala', categoryId));
  expect(rebalanceVarieties(crops, crops).map(({ percentage }) => percentage)).toEqual([33, 34, 33]);
  expect(rebalanceVarieties(all, [])).toBe(all);
  expect(rebalanceVarieties(all, [all[0]]).map(({ percentage }) => percentage)).toEqual([100, 50, undefined]);
  expect(calculateTotalPercentage([make('a', '1', 34), make('b', '1'), make('c', '1', 33)])).toBe(67);
});

test('of two varieties the other one gets the rest', () => {
  const two = [make('a', '1', 50), make('b', '1', 50)];
  const after = (index: number, share: number) =>
    autoBalanceTwoVarieties(two, two, index, share).map((v) => v.percentage);
  expect(after(0, 70)).toEqual([50, 30]);
  expect(after(1, 100)).toEqual([0, 50]);
  expect(autoBalanceTwoVarieties(two, two, 0, 120)).toBe(two);
  const three = [...two, make('c', '1', 0)];
  expect(autoBalanceTwoVarieties(three, three, 0, 70)).toBe(three);
});

test('the type of the field decides what stays on it', () => {
  const [a, b, added] = [make('a', '1', 60), make('b', '2', 40), make('n', '2', undefined, true)];
  const sort = (type: FieldTypeEnum | null, categoryId?: string, list = [a, b, added]) => {
    const { activeVarieties, varietiesToDelete } = getActiveVarietiesByFieldType(list, type, categoryId, () => 7);
    return [activeVarieties, varietiesToDelete].map((some) => some.map(({ name }) => name).join(''));
  };
  expect(sort(FieldTypeEnum.Rows, '2')).toEqual(['abn', '']);
  expect(sort(FieldTypeEnum.GreenHouse, '2')).toEqual(['n', 'ab']);
  expect(sort(FieldTypeEnum.GreenHouse, '2', [a, b])).toEqual(['a', 'b']);
  expect(sort(FieldTypeEnum.Field, '2')).toEqual(['bn', 'a']);
  expect(sort(FieldTypeEnum.EcoZone)).toEqual(['abn', '']);
  const { varietiesToDelete } = getActiveVarietiesByFieldType([a, added], FieldTypeEnum.Field, '9', () => 7);
  expect(varietiesToDelete).toEqual([{ ...a, originalPercentage: 7 }, added]);
});

test('the key of the varieties follows the set, not shares or order', () => {
  const [a, b] = [make('a', '1', 60), make('b', '2', 40)];
  expect(createActiveVarietiesKey([a, b])).toBe(createActiveVarietiesKey([b, { ...a, percentage: 1 }]));
  expect(createActiveVarietiesKey([a])).not.toBe(createActiveVarietiesKey([{ ...a, isNew: true }]));
});
