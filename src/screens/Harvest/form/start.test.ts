import { expect, test } from 'vitest';
import type { Harvest } from '@/farm/harvests/data';
import type { HarvestDraft, HarvestField } from './draft';
import { type Entered, enterValues, getShownValues, type Sources } from './start';

const field = (id: string, ...names: string[]): HarvestField => ({
  id,
  name: id,
  varieties: names.map((name) => ({ name, varietyCategory: { id: 'apple' } })),
});
const [west, east, plums] = [field('west', 'Gala', 'Elstar'), field('east', 'Gala'), field('plums', 'Opal')];
const crate = { id: 'crate', name: 'Crate', size: 12, unit: 'kg', varietyCategory: null };
const bin = { id: 'bin', name: 'Bin', size: 25, unit: 'lbs', varietyCategory: null };

const nothing: Sources = {
  today: '2027-09-03',
  farmUnit: 'KILOGRAM',
  isOfJob: false,
  farmFields: [west, east, plums],
  fieldHere: undefined,
  lastSaved: { fieldIds: [] },
  lastToday: undefined,
  boxes: undefined,
};
const lastToday = {
  fields: [{ id: 'west' }, { id: 'sold' }],
  variety: 'Elstar',
  countingUnit: 'BOXES',
  boxData: { count: 40, name: 'Tray', size: 8, unit: 'POUND' },
  quality: 0,
} as Harvest;
const weighed = {
  ...lastToday,
  countingUnit: 'WEIGHT',
  boxData: null,
  weightData: { weight: 310, unit: 'POUND' },
} as Harvest;
const lastSaved = { fieldIds: ['plums'], variety: 'Opal', boxId: 'crate' };
const boxes = [crate, bin];

const show = (sources: Partial<Sources>, entered: Entered = {}) => {
  const { fields, variety, box, ...rest } = getShownValues({ ...nothing, ...sources }, entered);
  return { ...rest, variety, box: `${box.name} ${box.size} ${box.unit}`, fields: fields.map(({ id }) => id).join() };
};

test.each<[string, Partial<Sources>, object]>([
  ['nothing known', {}, { fields: '', variety: undefined, countingUnit: 'BOXES', box: ' 0 KILOGRAM', boxCount: '' }],
  ['the field in which he stands', { fieldHere: east, lastToday, lastSaved }, { fields: 'east', variety: 'Gala' }],
  ['outside all fields, this phone', { fieldHere: null, lastToday, lastSaved }, { fields: 'plums', variety: 'Opal' }],
  ['outside all fields, the farm', { fieldHere: null, lastToday }, { fields: 'west', variety: 'Elstar' }],
  ['no position, the farm', { lastToday, lastSaved }, { fields: 'west', variety: 'Elstar' }],
  ['fields of the caller', { givenFields: [east], fieldHere: west }, { fields: 'east', variety: 'Gala' }],
  ['no fields of the caller', { givenFields: [], fieldHere: west }, { fields: '', variety: undefined }],
  [
    'a job without fields',
    { isOfJob: true, lastSaved, givenUnit: 'WEIGHT' },
    { fields: 'plums', countingUnit: 'WEIGHT' },
  ],
  ['the first box', { boxes }, { box: 'Bin 25 POUND', boxCount: '' }],
  ['the box of this phone', { boxes, lastSaved, lastToday }, { box: 'Crate 12 KILOGRAM', boxCount: '40' }],
  ['the box of today, with its unit', { boxes, lastToday }, { box: 'Tray 8 POUND', boxCount: '40', quality: 1 }],
  ['this phone knows a deleted box', { boxes: [bin], lastSaved }, { box: 'Bin 25 POUND' }],
  [
    'the weight of today, with its unit',
    { boxes: [crate], lastToday: weighed },
    { countingUnit: 'WEIGHT', weight: { text: '310', unit: 'POUND' }, box: 'Crate 12 KILOGRAM' },
  ],
])('starts with %s', (_, sources, shown) => expect(show(sources)).toMatchObject(shown));

test.each<[string, Entered, Partial<HarvestDraft>]>([
  ['a field', { fields: [plums] }, { fields: [plums], variety: 'Opal' }],
  ['a variety, with the fields that grow it', { variety: 'Gala' }, { variety: 'Gala', fields: [west] }],
  [
    'a number of boxes, with the box',
    { boxCount: '7' },
    { boxCount: '7', box: { name: 'Crate', size: 12, unit: 'KILOGRAM' }, countingUnit: 'BOXES' },
  ],
  ['a comment', { comment: 'Wet' }, { comment: 'Wet', countingUnit: 'WEIGHT', fields: [plums] }],
])('what arrives late does not replace %s', (_, changes, kept) => {
  const before: Sources = { ...nothing, boxes: [crate], fieldHere: west };
  const entered = enterValues({}, getShownValues(before, {}), changes);
  const late: Sources = {
    ...before,
    boxes,
    fieldHere: plums,
    lastToday: weighed,
    lastSaved: { fieldIds: [], boxId: 'bin' },
  };
  expect(getShownValues(late, entered)).toMatchObject(kept);
});

test.each<[string, Entered]>([
  ['an amount', { weight: { text: '71', unit: 'POUND' } }],
  ['a quality', { quality: 5 }],
])('a colleague who registers on another field meanwhile changes nothing for who has entered %s', (_, changes) => {
  const before: Sources = { ...nothing, boxes, lastToday: { ...weighed, quality: 4 } };
  const shown = getShownValues(before, {});
  const after = {
    ...weighed,
    fields: [{ id: 'plums' }],
    variety: 'Opal',
    quality: 2,
    weightData: { weight: 500, unit: 'POUND' },
  };
  const late: Sources = { ...before, lastToday: after as Harvest };
  expect(getShownValues(late, enterValues({}, shown, changes))).toEqual({ ...shown, ...changes });
});

test('another field takes its own variety, and switching the counting unit there and back keeps the box', () => {
  const sources: Sources = { ...nothing, boxes };
  let entered: Entered = {};
  const change = (changes: Entered) => (entered = enterValues(entered, getShownValues(sources, entered), changes));
  change({ fields: [west] });
  change({ variety: 'Elstar' });
  change({ box: { name: 'Crate', size: 12, unit: 'KILOGRAM' } });
  change({ fields: [west, east] });
  change({ countingUnit: 'PIECES' });
  change({ countingUnit: 'BOXES' });
  expect(show(sources, entered)).toMatchObject({ variety: 'Gala', box: 'Crate 12 KILOGRAM' });
});

test('on a day before the wheat was sown, barley was harvested', () => {
  const grow = (name: string, sowDate: string) => ({ name, sowDate, varietyCategory: { id: name } });
  const [barley, wheat] = [grow('Salome', '2027-04-02'), grow('Kuban', '2027-09-01')];
  const resown: HarvestField = { id: 'resown', name: 'resown', varieties: [wheat] };
  const crops = { resown: [wheat, barley, grow('Kuban', '2025-09-04')] }; // the same wheat as two years ago
  const getVariety = (...steps: Entered[]) => {
    let entered: Entered = {};
    for (const changes of steps) entered = enterValues(entered, getShownValues(nothing, entered), changes);
    expect(getShownValues(nothing, entered).variety, 'none before it is known what grew there').toBeUndefined();
    return getShownValues({ ...nothing, crops }, entered).variety;
  };
  const [amount, date] = [{ boxCount: '7' }, { date: '2027-08-20' }];
  expect(getVariety({ fields: [resown] }, date, amount)).toBe('Salome');
  expect(getVariety({ fields: [resown] }, { date: '2027-09-01' }, amount)).toBe('Salome'); // the wheat was sown behind it
  expect(getVariety({ fields: [west] }, amount, date, { fields: [resown] }, { quality: 4 })).toBe('Salome');
  const potatoes = grow('Asterix', '2027-03-15');
  const beside = { ...resown, varieties: [potatoes, wheat] };
  crops.resown.push(potatoes);
  expect(getVariety({ fields: [beside] }, { date: '2027-09-01' })).toBe('Asterix');
});
