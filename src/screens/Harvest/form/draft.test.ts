import { expect, test } from 'vitest';
import type { FullHarvest } from '@/farm/harvests/data';
import { NOBODY } from '@/farm/teams/choice';
import { mergePhotos } from '@/ui/photos/mergePhotos';
import {
  getCommonVarieties,
  type HarvestDraft,
  type HarvestField,
  keepUnseen,
  makeHarvestInput,
  makeHarvestUpdate,
  toHarvestDraft,
} from './draft';

const field = (id: string, ...varieties: string[]): HarvestField => ({
  id,
  name: `Field ${id}`,
  varieties: varieties.map((name) => ({ name, varietyCategory: { id: name === 'Opal' ? 'plum' : 'apple' } })),
});
const west = field('1', 'Gala', 'Elstar', 'Gala');
const east = field('2', 'Opal', 'Elstar', 'Gala');
const plums = field('3', 'Opal');

test.each([
  [[], []],
  [[west], ['Gala', 'Elstar']],
  [
    [west, east],
    ['Gala', 'Elstar'],
  ],
  [[east, plums], ['Opal']],
  [[west, plums], []],
  [[west, field('4')], []],
])('common varieties %#', (fields, names) => expect(getCommonVarieties(fields)).toEqual(names));

const draft: HarvestDraft = {
  date: '2027-09-03',
  fields: [west, east],
  variety: 'Elstar',
  countingUnit: 'BOXES',
  box: { name: 'Crate', size: 18, unit: 'KILOGRAM' },
  boxCount: '7',
  pieces: '',
  weight: { text: '', unit: 'POUND' },
  quality: 4,
  comment: '',
  point: null,
  workers: { ...NOBODY, teamIds: ['t'], employeeIds: ['a'], teamLeadIds: ['a'] },
};

test('a new harvest names its fields, its crop by the variety, and one amount', () => {
  expect(makeHarvestInput(draft, ['9'], '5')).toEqual({
    date: '2027-09-03',
    fieldIds: ['1', '2'],
    categoryId: 'apple',
    variety: 'Elstar',
    quality: 4,
    comment: '',
    imageIds: ['9'],
    pointInput: null,
    countingUnit: 'BOXES',
    boxData: { count: 7, name: 'Crate', size: 18, unit: 'KILOGRAM' },
    teamIds: ['t'],
    teamMemberIds: [],
    teamLeadIds: ['a'],
    jobId: '5',
  });
});

test.each<[Partial<HarvestDraft>, object | null]>([
  [{ boxCount: '1,5' }, { boxData: { count: 1.5 } }],
  [{ boxCount: '0' }, { boxData: { count: 0 } }],
  [{ boxCount: '' }, null],
  [{ box: { name: '', size: 0, unit: 'KILOGRAM' } }, null],
  [{ countingUnit: 'PIECES', pieces: '1 250,00' }, { pieceData: { count: 1250 } }], // out of a spreadsheet
  [{ countingUnit: 'PIECES' }, null],
  // The box in kilograms says nothing of the scales.
  [{ countingUnit: 'WEIGHT', weight: { text: '1,5', unit: 'POUND' } }, { weightData: { weight: 1.5, unit: 'POUND' } }],
  [{ countingUnit: 'WEIGHT' }, null],
  [{ quality: undefined }, null],
  [{ quality: 0 }, { quality: 0 }],
  [{ variety: undefined }, null],
  [{ fields: [] }, null],
])('with %j it sends %j', (changes, sent) => {
  const input = makeHarvestInput({ ...draft, ...changes }, []);
  if (sent) expect(input).toMatchObject(sent);
  else expect(input).toBeNull();
});

/** The fields grow plums by now, the box is gone, and the pickers have left their team. */
const stored = {
  id: '7',
  date: '2026-09-03',
  variety: 'Gala',
  varietyCategory: { id: 'apple' },
  countingUnit: 'BOXES',
  boxData: { count: 10, name: 'Old crate', size: 12, unit: 'KILOGRAM' },
  quality: 0,
  comment: null,
  fields: [{ ...plums, geometry: [[{ x: 1, y: 1 }]] }],
  images: [],
  point: { __typename: 'Coordinate', x: 11, y: 60 },
  teams: [{ id: 't1' }],
  teamMembers: [{ id: 'm1' }, { id: 'm2' }],
  teamLeads: [{ id: 'a1' }],
} as unknown as FullHarvest;

test('a corrected comment changes nothing else, whatever has become of the farm', () => {
  const boxes = [{ id: 'b', name: 'Crate', size: 20, unit: 'kg', varietyCategory: null }];
  const opened = toHarvestDraft(stored, boxes, 'POUND');
  expect(makeHarvestUpdate({ ...opened, comment: 'Early' }, stored, ['3'])).toEqual({
    date: '2026-09-03',
    categoryId: 'apple',
    variety: 'Gala',
    quality: 0,
    comment: 'Early',
    imageIds: ['3'],
    pointInput: { x: 11, y: 60 },
    countingUnit: 'BOXES',
    boxData: stored.boxData,
    teamIds: ['t1'],
    teamMemberIds: ['m1', 'm2'],
    teamLeadIds: ['a1'],
  });
});

test('pounds stay pounds, also where the farm weighs in kilograms by now', () => {
  const weighed = { ...stored, countingUnit: 'WEIGHT', boxData: null, weightData: { weight: 300, unit: 'POUND' } };
  const opened = toHarvestDraft(weighed as FullHarvest, [], 'KILOGRAM');
  expect(makeHarvestUpdate(opened, weighed as FullHarvest, [])).toMatchObject({ weightData: weighed.weightData });
});

test.each([
  ['added here', ['1'], ['1', '2'], ['1'], ['1', '2']],
  ['added by somebody else', ['1'], ['1'], ['1', '3'], ['1', '3']],
  ['taken away by somebody else', ['1', '4'], ['1', '4'], ['1'], ['1']],
  ['taken away here, on the server at once', ['1', '4'], ['1'], ['1'], ['1']],
])('a photo that was %s', (_, opened, shown, latest, saved) => {
  const toImages = (ids: string[]) => ids.map((id) => ({ id }));
  expect(mergePhotos(toImages(opened), shown, toImages(latest))).toEqual(saved);
});

test('a choice in the list of workers keeps those whom it does not show', () => {
  const before = {
    teamIds: ['old', 't1'],
    employeeIds: ['gone'],
    teamLeadIds: ['gone', 'a1'],
    teamMemberIds: ['left', 'm1'],
  };
  const chosen = { teamIds: ['t2'], employeeIds: ['a2'], teamLeadIds: ['a2'], teamMemberIds: ['m2'] };
  const offered = {
    teams: [
      { id: 't1', teamMembers: [{ id: 'm1' }] },
      { id: 't2', teamMembers: [{ id: 'm2' }] },
    ],
    leadIds: ['a1', 'a2'],
  };
  expect(keepUnseen(chosen, before, offered)).toEqual({
    teamIds: ['t2', 'old'],
    employeeIds: ['a2', 'gone'],
    teamLeadIds: ['a2', 'gone'],
    teamMemberIds: ['m2', 'left'],
  });
});
