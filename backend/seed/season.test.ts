import { afterEach, expect, test, vi } from 'vitest';
import { dayAt } from '../days';
import { FARMS } from '../features/farms';
import { FIELDS } from '../features/fields/fields';
import { HARVEST_BATCHES } from '../features/harvests/records';
import { JOBS } from '../features/jobs/records';
import { PRODUCTS } from '../features/products/records';
import { SALES } from '../features/sales/records';
import { reckon } from '../features/stock/ledger';
import { stocksOf } from '../features/stock/records';
import { Store } from '../store/store';
import { seed } from './index';

afterEach(() => void vi.useRealTimers());

test.each([
  '2027-01-01T00:30:00Z',
  '2027-05-03T10:00:00Z',
  '2026-06-12T10:00:00Z',
  '2026-07-10T10:00:00Z',
  '2028-02-29T23:30:00Z',
])('at %s there are two seasons behind the demo farm, and something to do today', (now) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  const store = new Store();
  seed(store);
  const farmId = store.find(FARMS)[0].id;
  const jobs = store.find(JOBS, { farmId });
  const today = dayAt('Europe/Oslo');
  const done = jobs.filter(({ jobStatus }) => jobStatus === 'COMPLETED');
  expect(jobs.length).toBeGreaterThan(115);
  expect(new Set(jobs.map(({ jobType }) => jobType)).size).toBe(8);
  expect(new Set(jobs.map(({ jobStatus }) => jobStatus)).size).toBe(6);
  expect(done.every(({ completedDate }) => completedDate! < now)).toBe(true);
  expect(jobs.filter(({ dueDate, jobStatus }) => jobStatus === 'NOT_STARTED' && dueDate === today)).toHaveLength(4);
  expect(store.find(FIELDS, { farmId }).some(({ reentryAllowedDate }) => reentryAllowedDate! > today)).toBe(true);

  const sales = store.find(SALES, { farmId });
  expect(new Set(sales.map(({ currency }) => currency))).toEqual(new Set(['NOK', 'EUR']));
  expect(sales.every(({ date, batches }) => batches.every((batch) => batch.date <= date))).toBe(true);
  const [{ activationDate }] = store.find(FARMS)[0].featureFlags.filter(({ name }) => name === 'SALE');
  const missing = [...stocksOf(store, farmId)].filter(([, movements]) => reckon(movements).at(-1)!.weight < 0);
  expect(missing.map(([id]) => store.get(PRODUCTS, id)!.name)).toEqual(['Spray sulfur 80']);
  expect(store.find(HARVEST_BATCHES).every(({ date }) => date > activationDate!)).toBe(true);
});

test('a farm may be asked for with many fields and many jobs at once', () => {
  const store = new Store();
  seed(store, { fieldCount: 30, jobCount: 200 });
  const [{ id: farmId }] = store.find(FARMS);
  expect([store.find(FIELDS, { farmId }).length, store.find(JOBS, { farmId }).length]).toEqual([30, 200]);
});
