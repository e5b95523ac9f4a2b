import { expect, test } from 'vitest';
import { findObstacle, getBatchAvailableUnits, getDisabledUnits } from './batches';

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
  ['one without pieces while pieces are counted', weighed, [], 'PIECES', 'otherUnit'],
  ['one that is ticked can be taken out', weighed, ['weighed'], 'PIECES', undefined],
  ['one that has no unit in common with those ticked', counted, ['weighed'], 'WEIGHT', 'otherBatches'],
  ['one that has', both, ['weighed'], undefined, undefined],
  ['one that has, while another unit is chosen', weighed, ['both'], 'PIECES', 'otherUnit'],
  ['one that holds nothing beside another', nothing, ['both'], undefined, 'otherBatches'],
  ['those ticked are not read yet', counted, ['another page'], undefined, undefined],
] as const)('what keeps a batch out of reach: %s', (_, one, ticked, unit, obstacle) => {
  expect(findObstacle(one, [weighed, counted, both, nothing], ticked, unit)).toBe(obstacle);
});
