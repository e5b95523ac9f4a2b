import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { HARVESTS } from '../harvests/records';
import { JOBS } from '../jobs/records';

const BOOK = `query ($input: CuadernoRequest!) {
  getSiexCuadernoDashboard(input: $input) { sprayingJobsCount fertilizerJobsCount harvestVolume } }`;

/** As a device in Spain asks for them */
const MARCH = { dateFrom: '2026-02-28T23:00:00.000Z', dateTo: '2026-03-31T21:59:59.999Z' };
const APRIL = { dateFrom: '2026-03-31T22:00:00.000Z', dateTo: '2026-04-30T21:59:59.999Z' };

test('work around midnight belongs to the month in which it ended, and each harvest to its day', async () => {
  const { store, ask, context } = openBackend();
  const { id: farmId } = store.first(FARMS, { name: 'Viña Solberg' })!;
  const job = { farmId, authorId: context.callerId, fieldIds: [], jobType: 'SPRAYING', jobStatus: 'COMPLETED' };
  for (const completedDate of ['2026-03-31T21:50:00', '2026-03-31T22:10:00'])
    store.add(JOBS, { ...job, completedDate } as never);
  store.add(JOBS, { ...job, jobStatus: 'NOT_STARTED', completedDate: null } as never);
  store.add(JOBS, { ...job, jobType: 'FERTILIZER', completedDate: '2026-04-02T08:00:00' } as never);
  const harvest = (date: string, weight: number) =>
    store.add(HARVESTS, { farmId, date, fieldIds: [], weightData: { weight, unit: 'KILOGRAM' } } as never);
  harvest('2026-03-31', 7);
  harvest('2026-04-01', 800);
  harvest('2026-04-30', 450.5);
  harvest('2026-05-01', 9);

  const read = async (range: object, backend = { ask }) =>
    (await backend.ask(BOOK, { input: { locationId: farmId, ...range } })).getSiexCuadernoDashboard;
  expect(await read(MARCH)).toEqual({ sprayingJobsCount: 1, fertilizerJobsCount: 0, harvestVolume: 7 });
  expect(await read(APRIL)).toEqual({ sprayingJobsCount: 1, fertilizerJobsCount: 1, harvestVolume: 1250.5 });
  await expect(read(APRIL, openBackend('crew', store))).rejects.toThrow('not a member');
});
