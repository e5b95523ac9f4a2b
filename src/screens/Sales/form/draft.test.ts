import { expect, test } from 'vitest';
import type { HarvestBatch } from '@/farm/storage/data';
import { enterSale, makeSaleInput, type SaleDraft, startSale, toggleBatch } from './draft';

const batch = (id: string, totalVolume: number, totalPieces = 0, variety = 'Opal') =>
  ({
    id,
    variety,
    totalVolume,
    totalPieces,
    soldVolume: 0,
    wasteVolume: 0,
    soldPieces: 0,
    wastePieces: 0,
  }) as HarvestBatch;
const [plums, morePlums, apples] = [batch('1', 260), batch('2', 180.1239), batch('3', 50, 0, 'Gala')];
const [tens, twenties] = [batch('4', 0, 10), batch('5', 0, 20)];

/** Ticks or unticks one after the other. */
const press = (draft: SaleDraft, ...batches: HarvestBatch[]) =>
  batches.reduce((held, one) => enterSale(held, { batches: toggleBatch(held.batches, one) }, false), draft);
const start = { ...startSale('2026-09-06', undefined, false), variety: 'Opal' };

test('what ticked batches hold is offered, and counted as it was harvested', () => {
  expect(startSale('2026-09-06', plums, false)).toMatchObject({
    variety: 'Opal',
    allocation: 'MANUAL',
    batches: [plums],
    countingUnit: 'BOXES',
    weight: '260',
  });
  expect(press(start, tens, twenties)).toMatchObject({ countingUnit: 'PIECES', pieces: '30' });
  expect(press(start, tens, twenties, tens, twenties)).toMatchObject({ pieces: '', weight: '', boxCount: '' });
  expect(press({ ...start, countingUnit: 'WEIGHT' }, plums, morePlums).weight).toBe('260'); // then it counts in boxes
  const byWeight = enterSale(press(start, plums), { countingUnit: 'WEIGHT' }, false);
  expect(press(byWeight, morePlums).weight).toBe('440.123');
});

test('with another variety, batches of the first are taken out again, and their amount with them', () => {
  expect(enterSale(press(start, plums), { variety: 'Gala' }, false)).toMatchObject({ batches: [], weight: '' });
  expect(enterSale(press(start, plums), { variety: 'Gala', batches: [apples] }, false).batches).toEqual([apples]);
});

const ready: SaleDraft = {
  ...start,
  customerId: '7',
  price: '14,5',
  currency: 'NOK',
  quality: 4,
  allocation: 'FIRST_IN_FIRST_OUT',
  batches: [plums],
  countingUnit: 'WEIGHT',
  box: { name: 'Tray', size: 11, unit: 'POUND' },
  weight: '1,5',
  boxCount: '10',
  pieces: '12',
};
const send = (changes: Partial<SaleDraft> = {}, isImperialUnitSystem = false) =>
  makeSaleInput({ ...ready, ...changes }, ['8'], { dateFrom: '2026-01-01', isImperialUnitSystem });

test('only the amount that is counted is sent, in its own unit', () => {
  expect(send()).toEqual({
    date: '2026-09-06',
    customerId: '7',
    estimatedPrice: 14.5,
    currency: 'NOK',
    quality: 4,
    comment: '',
    imageIds: ['8'],
    batchAllocation: 'FIRST_IN_FIRST_OUT',
    harvestBatchDateFrom: '2026-01-01',
    variety: 'Opal',
    countingUnit: 'WEIGHT',
    weightData: { weight: 1.5, unit: 'KILOGRAM' },
  });
  expect(send({}, true)?.weightData).toEqual({ weight: 1.5, unit: 'POUND' });
  expect(send({ countingUnit: 'BOXES' })?.boxData).toEqual({ count: 10, name: 'Tray', size: 11, unit: 'POUND' });
  expect(send({ countingUnit: 'PIECES' })?.pieceData).toEqual({ count: 12 });
  expect(send({ allocation: 'MANUAL', batches: [morePlums, plums] })?.batchIds).toEqual(['2', '1']);
});

test.each<Partial<SaleDraft>>([
  { customerId: undefined },
  { price: '' },
  { currency: '' },
  { quality: undefined },
  { variety: '' },
  { allocation: undefined },
  { allocation: 'MANUAL', batches: [] },
  { countingUnit: undefined },
  { weight: '' },
  { weight: '0' },
  { weight: 'some' },
  { countingUnit: 'BOXES', box: { name: '', size: 0, unit: 'KILOGRAM' } },
])('with %j nothing can be sold', (changes) => {
  expect(send(changes)).toBeNull();
});
