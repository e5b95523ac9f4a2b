import { expect, test } from 'vitest';
import { getBatchAvailableUnits, getDisabledUnits, isBatchDisabled } from './batches';

const batch = (id: string, totalVolume: number, totalPieces: number) => ({ id, totalVolume, totalPieces }) as never;
const [weighed, counted, both, nothing] = [
  batch('weighed', 10, 0),
  batch('counted', 0, 5),
  batch('both', 10, 5),
  batch('nothing', 0, 0),
];

test('a batch is counted as it was harvested', () => {
  expect([weighed, counted, both, nothing].map(getBatchAvailableUnits)).toEqual([
    ['WEIGHT', 'BOXES'],
    ['PIECES'],
    ['WEIGHT', 'BOXES', 'PIECES'],
    [],
  ]);
});

test.each([
  [[both, weighed], 'MANUAL', ['PIECES']],
  [[weighed, counted], 'MANUAL', ['BOXES', 'WEIGHT', 'PIECES']],
  [[], 'MANUAL', []],
  [[weighed], 'FIRST_IN_FIRST_OUT', []],
  [[weighed], undefined, []],
] as const)('%j with %s can not be counted in %j', (batches, allocation, disabled) => {
  expect(getDisabledUnits(batches, allocation)).toEqual(disabled);
});

test.each([
  ['one without pieces while pieces are counted', weighed, [], 'PIECES', true],
  ['one that is ticked can be taken out', weighed, ['weighed'], 'PIECES', false],
  ['one that has no unit in common with those ticked', counted, ['weighed'], undefined, true],
  ['one that has', both, ['weighed'], undefined, false],
  ['one that holds nothing beside another', nothing, ['both'], undefined, true],
  ['those ticked are not read yet', counted, ['another page'], undefined, false],
] as const)('a row is out of reach: %s', (_, one, ticked, unit, isDisabled) => {
  expect(isBatchDisabled(one, [weighed, counted, both, nothing], ticked, unit)).toBe(isDisabled);
});
