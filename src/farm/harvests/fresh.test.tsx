import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { dayAt } from '../../../backend/days';
import { HARVESTS } from '../../../backend/features/harvests/records';
import { JOBS } from '../../../backend/features/jobs/records';
import { useJobBasedOnRole } from '../jobs/data';
import {
  HARVEST_SORT_CREATED_AT,
  useAggregatedHarvest,
  useCreateHarvest,
  useDeleteHarvest,
  useEditHarvest,
  useFirstHarvest,
  useHarvestById,
  useHarvestPaginated,
  useLastHarvestToday,
} from './data';

/** The harvest tab, the log of a job, its summary and one of its harvests, all on screen at once */
async function openDesk() {
  const ids = { job: '', harvest: '' };
  const farm = await openHook(() => ({
    list: useHarvestPaginated(),
    log: useHarvestPaginated({ jobId: ids.job }, HARVEST_SORT_CREATED_AT),
    totals: useAggregatedHarvest({}),
    first: useFirstHarvest(),
    today: useLastHarvestToday(false),
    harvest: useHarvestById(ids.harvest),
    job: useJobBasedOnRole(ids.job).job,
    create: useCreateHarvest(),
    edit: useEditHarvest(),
    remove: useDeleteHarvest(),
  }));
  const { store, result, client } = farm;
  const harvest = store.find(HARVESTS).findLast(({ jobId }) => jobId)!;
  Object.assign(ids, { job: harvest.jobId, harvest: harvest.id });
  await act(() => result.current.list.refresh());
  await waitFor(() => expect(result.current.job?.id).toBe(ids.job));
  await expectFresh(client);
  const { createdAt: _, id, farmId: _farm, authorId: _author, ...harvestInput } = harvest;
  return { ...farm, id, harvestInput, job: store.get(JOBS, ids.job)! };
}
type Desk = Awaited<ReturnType<typeof openDesk>>;

const CHANGES: Record<string, (desk: Desk) => Promise<unknown>> = {
  'a harvest was registered': ({ result, harvestInput }) =>
    result.current.create({ harvestInput: { ...harvestInput, date: dayAt('Europe/Oslo') } }),
  'a harvest was corrected': ({ result, id, harvestInput }) => {
    const { fieldIds: _, jobId: _job, ...input } = harvestInput;
    const weightData = { weight: 1, unit: 'KILOGRAM' } as const;
    return result.current.edit({ harvestId: id, input: { ...input, date: '2020-01-01', weightData } });
  },
  'a harvest was deleted': ({ result, id }) => result.current.remove({ harvestId: id }),
};

test.each(Object.entries(CHANGES))('nothing on screen is old once %s', async (name, change) => {
  const desk = await openDesk();
  await act(() => change(desk));
  await expectFresh(desk.client, name === 'a harvest was deleted' ? 'GetHarvestItem' : undefined);
});
