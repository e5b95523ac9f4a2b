import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FIELDS } from '../../../backend/features/fields/fields';
import { JOBS } from '../../../backend/features/jobs/records';
import type * as Api from '@/core/graphql/api';
import { openHook } from '@/core/testing/openFarm';
import { useIrrigationZonesData } from '../irrigation/data';
import { GET_IRRIGATION_ZONES } from '../irrigation/documents';
import {
  useAcceptJob,
  useCancelNotStartedJob,
  useCreateJob,
  useCreateJobRunWithoutRefill,
  useDeleteJob,
  useFinishJobRunWithoutRefill,
  useUpdateJob,
  useUpdateJobRun,
} from './changes';
import { useAddJobNote, useDeleteJobNote } from './comments/data';
import { useJobBasedOnRole } from './data';
import { useIsJobExist, useJobsList, useJobStats } from './lists';

const OPEN = { jobStatuses: ['NOT_STARTED', 'IN_PROGRESS', 'DRAFT'] as const };

/** The list of open jobs, the figures and one recommended job, as several screens hold them at once */
async function openJobs(person?: string) {
  let jobId = '';
  const farm = await openHook(
    () => ({
      list: useJobsList({ ...OPEN, jobStatuses: [...OPEN.jobStatuses] }),
      stats: useJobStats().data?.getJobStats.stats,
      isJobExist: useIsJobExist().isJobExist,
      job: useJobBasedOnRole(jobId).job,
      acceptJob: useAcceptJob(),
      cancelJob: useCancelNotStartedJob(),
      createRun: useCreateJobRunWithoutRefill(),
      updateRun: useUpdateJobRun(),
      deleteJob: useDeleteJob(),
      updateJob: useUpdateJob(),
      addNote: useAddJobNote(),
      deleteNote: useDeleteJobNote(),
    }),
    person,
  );
  const { store, result } = farm;
  jobId = store.first(JOBS, { jobStatus: 'DRAFT', jobType: 'SPRAYING' })!.id;
  await waitFor(() => expect(result.current.list.rows.length).toBeGreaterThan(0));
  await act(() => result.current.list.refresh());
  await waitFor(() => expect(result.current.job?.id).toBe(jobId));
  const getListed = () => result.current.list.rows.find(({ id }) => id === jobId)?.jobStatus;
  const getToday = () => result.current.stats?.find(({ period }) => period === 'TODAY')?.value;
  return { ...farm, jobId, getListed, getToday };
}

test('an accepted job is to be done: in the list, in the figures and where it is open', async () => {
  const { result, jobId, getListed, getToday, store } = await openJobs();
  store.change(JOBS, jobId, { dueDate: store.first(JOBS, { jobStatus: 'IN_PROGRESS' })!.dueDate });
  const before = getToday()!;
  const accepted = await act(() => result.current.acceptJob({ jobId, acceptJobInput: { assignedAccountId: '1' } }));
  expect(accepted).toMatchObject({ id: jobId, jobStatus: 'NOT_STARTED' });
  await waitFor(() => expect(getListed()).toBe('NOT_STARTED'));
  await waitFor(() => expect(result.current.job?.jobStatus).toBe('NOT_STARTED'));
  await waitFor(() => expect(getToday()).toBe(before + 1));

  const driverId = accepted.assignedAccount!.assignedAccountId!;
  const run = await act(() => result.current.createRun({ jobId, driverId }));
  await act(() => result.current.updateRun({ runId: run!.id, runStatus: 'RUNNING' }));
  await waitFor(() => expect(getListed()).toBe('IN_PROGRESS'));
});

test('a declined job and a deleted one leave the list', async () => {
  const { result, jobId, getListed, store } = await openJobs();
  await act(() => result.current.cancelJob({ jobId }));
  await waitFor(() => expect(getListed()).toBeUndefined());
  for (const { id } of store.find(JOBS)) if (id !== jobId) store.remove(JOBS, id);
  store.change(JOBS, jobId, { jobStatus: 'NOT_STARTED' });
  await act(() => result.current.deleteJob({ jobId }));
  await waitFor(() => expect(result.current.isJobExist).toBe(false));
});

test('whoever changes a job far down the list is still there afterwards', async () => {
  const { result, jobId, getListed, store } = await openJobs();
  for (const { id } of store.find(JOBS, { jobStatus: 'COMPLETED' })) store.change(JOBS, id, { jobStatus: 'DRAFT' });
  await act(() => result.current.list.refresh());
  for (const count of [20, 30]) {
    await act(() => result.current.list.loadMore());
    await waitFor(() => expect(result.current.list.rows).toHaveLength(count));
  }
  await act(() => result.current.deleteJob({ jobId }));
  await waitFor(() => expect(getListed()).toBeUndefined());
  await waitFor(() => expect(result.current.list.loading).toBe(false));
  expect(result.current.list.rows).toHaveLength(30);
});

test('what a change answers is on screen at once, also when the job can not be read again', async () => {
  const { result, jobId, line } = await openJobs();
  await act(async () => {
    const changing = result.current.updateJob({ jobId, input: { dueDate: '2027-05-03' } });
    await changing;
    line.isCut = true;
  });
  expect(result.current.job).toMatchObject({ dueDate: '2027-05-03', jobType: 'SPRAYING' });
});

test('a change that failed leaves everything as it was', async () => {
  const { result, jobId, getListed, line, sent } = await openJobs();
  line.isCut = true;
  sent.length = 0;
  await expect(act(() => result.current.acceptJob({ jobId }))).rejects.toThrow();
  expect(sent).toEqual(['AcceptJob']);
  expect(getListed()).toBe('DRAFT');
});

test.each(['farmer', 'advisor'])(
  'the %s sees his comment at once, also when the job can not be read again',
  async (person) => {
    const { result, jobId, line } = await openJobs(person);
    const note = await act(async () => {
      const adding = result.current.addNote({ jobId, input: { note: 'Mind the wind' } });
      const added = await adding;
      line.isCut = true;
      return added;
    });
    await waitFor(() => expect(result.current.job?.notes).toMatchObject([{ note: 'Mind the wind' }]));
    line.isCut = false;
    await act(() => result.current.deleteNote({ jobId, noteId: note.id }));
    await waitFor(() => expect(result.current.job?.notes).toEqual([]));
  },
);

test('a zone has the crop that was sown there last: what goes with its water is dosed for that one', async () => {
  const { result, store } = await openHook(() => ({
    coverage: useIrrigationZonesData().zones?.flatMap(({ fieldCoverage }) => fieldCoverage ?? []),
    createJob: useCreateJob(),
    finishJob: useFinishJobRunWithoutRefill(),
  }));
  const { id: fieldId } = store.first(FIELDS, { name: 'Strandjordet' })!;
  const getCrops = () =>
    result.current.coverage
      ?.find(({ field }) => field.id === fieldId)
      ?.field.varieties.map(({ varietyCategory }) => varietyCategory.name);
  await waitFor(() => expect(getCrops()).toEqual(['Wheat']));
  const sowPlant: Api.JobSowPlantInput = {
    newFieldType: 'FIELD',
    seed: { amount: 5, unit: 'KG_PER_HECTARE' },
    varieties: [{ name: 'Mosaik', categoryId: 'global-rapeseed' }],
  };
  const { id: jobId } = await act(() =>
    result.current.createJob({ data: { jobType: 'SOW_PLANT', dueDate: '2027-05-03', fields: [fieldId], sowPlant } }),
  );
  await act(() => result.current.finishJob({ jobId }));
  await waitFor(() => expect(getCrops()).toEqual(['Rapeseed']));
});

test('whoever has looked at the irrigation zones still finds them in a dead spot after other work', async () => {
  const { result, store, client } = await openHook(useDeleteJob);
  const { id: jobId, farmId: locationId } = store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'COMPLETED' })!;
  const question = { query: GET_IRRIGATION_ZONES, variables: { locationId } };
  await client.query(question);
  await act(() => result.current({ jobId }));
  expect(client.readQuery(question)).not.toBeNull();
});
