import { expect, test } from 'vitest';
import { FieldTypeEnum } from '@/core/schema/enums';
import { makeCategory, makeVariety } from '../testing/makeField';
import {
  balanceSelectedVarietiesPercentage,
  balanceVarietiesPercentage,
  canVarietyBeRemoved,
  isFieldComplete,
  isVarietiesBalanced,
  isVarietyValid,
  makeVarietiesInput,
} from './varieties';

const shares = (...percentages: number[]) => ({
  apple: percentages.map((percentage) => makeVariety(`${percentage}`, { percentage })),
});

test.each([
  [1, [100]],
  [3, [34, 33, 33]],
  [7, [16, 14, 14, 14, 14, 14, 14]],
])('%d varieties share a field', (count, expected) => {
  const balanced = balanceVarietiesPercentage(Array.from({ length: count }, () => ({ percentage: 0 })));
  expect(balanced.map(({ percentage }) => percentage)).toEqual(expected);
});

test('all crops of a field are balanced together', () => {
  const [apple, pear] = ['apple', 'pear'].map((id) => ({ varietyCategory: makeCategory(id) }));
  const balanced = balanceSelectedVarietiesPercentage({
    apple: [makeVariety('Gala', apple), makeVariety('Elstar', apple)],
    pear: [makeVariety('Conference', pear)],
  });
  expect(makeVarietiesInput(balanced).map(({ name, percentage }) => `${name} ${percentage}`)).toEqual([
    'Gala 34',
    'Elstar 33',
    'Conference 33',
  ]);
});

test('what a form may save', () => {
  const isBalanced = (...percentages: number[]) => isVarietiesBalanced(shares(...percentages), FieldTypeEnum.Rows);
  expect([isBalanced(50, 50), isBalanced(60, 60), isBalanced(100, 0), isBalanced()]).toEqual([
    true,
    false,
    false,
    true,
  ]);
  expect(isVarietiesBalanced(shares(60, 60), FieldTypeEnum.GreenHouse)).toBe(true);
  expect([shares(1), shares(1, 2), { ...shares(1), pear: [makeVariety('x')] }].map(canVarietyBeRemoved)).toEqual([
    false,
    true,
    true,
  ]);
  expect(isVarietyValid(makeVariety('  ', { sowDate: '2024-03-15' }))).toBe(false);
  expect(isVarietyValid(makeVariety('Gala', { sowDate: '2024-03-15' }))).toBe(true);
  const varieties = { apple: [makeVariety('Gala', { sowDate: '2024-03-15', percentage: 100 })] };
  const isNamed = (name: string) => isFieldComplete({ name, fieldType: FieldTypeEnum.Rows, varieties });
  expect([isNamed('Hill'), isNamed('  ')]).toEqual([true, false]); // the server takes no blank name
});
