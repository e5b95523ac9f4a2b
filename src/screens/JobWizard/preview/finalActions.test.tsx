import { beforeEach, expect, test, vi } from 'vitest';
import type * as Api from '@/core/graphql/api';
import { useJobStore } from '@/farm/jobDraft/store';
import { dateToApiFormat, dayToApiFormat } from '@/lib/dates';
import {
  type Calls,
  createAndCompleteJob,
  type Plan,
  recommendJob,
  scheduleForLater,
  startNotSavedJob,
} from './finalActions';

const job = { id: '7', jobType: 'SPRAYING', fields: [] } as unknown as Api.JobFragment;
const today = dayToApiFormat(new Date());
const failure = new Error('No signal');

/** Calls that succeed, unless their names are among the failing ones. `made` tells what was asked, in order. */
function prepare(failing: string[] = [], answers: Partial<Calls> = {}) {
  const made: unknown[][] = [];
  const answer = (name: string, value: unknown) =>
    vi.fn(async (...args: unknown[]) => {
      made.push([name, ...args]);
      if (failing.includes(name)) throw failure;
      return value;
    });
  const names = ['createJob', 'recommendJob', 'acceptJob', 'updateJob', 'requestReview', 'addComment', 'createRun'];
  const calls = {
    ...Object.fromEntries([...names, 'finishJob', 'editCompletedDate'].map((name) => [name, answer(name, job)])),
    countActiveJobs: answer('countActiveJobs', 0),
    agreeToSafetyChecklist: answer('agreeToSafetyChecklist', true),
    report: vi.fn(),
    ...answers,
  } as unknown as Calls;
  const plan = (more: Partial<Plan> = {}): Plan => ({
    draft: useJobStore.getState(),
    calls,
    isSIEXLocation: false,
    userId: 'me',
    ...more,
  });
  const names_ = () => made.map(([name]) => name);
  return { calls, plan, made, asked: names_ };
}
const draft = () => useJobStore.getState();
beforeEach(() => draft().resetStore());

test('a job planned for later today has not begun, unless its start was chosen', async () => {
  draft().setStartDate('2026-05-12T07:00:00');
  const { plan, made } = prepare();
  expect(await scheduleForLater(plan())).toEqual({ to: 'jobs' });
  expect(made[0][1]).not.toHaveProperty('startDate');
  draft().setStartDate('2026-05-12T07:00:00', true);
  await scheduleForLater(plan());
  expect(made[1][1]).toMatchObject({ startDate: '2026-05-12T07:00:00' });
  expect(made[1][2]).toBe(made[0][2]); // the same record, however often it is sent
});

test('a job that an earlier press has completed is neither planned nor started, but shown', async () => {
  const done = { ...job, jobStatus: 'COMPLETED' } as Api.JobFragment;
  const { plan } = prepare([], { createJob: async () => done });
  const shown = { to: 'summary', job: done };
  expect([await scheduleForLater(plan()), await startNotSavedJob(plan(), true)]).toEqual([shown, shown]);
});

test('without a job on the server nothing follows, and the wizard stays', async () => {
  const { plan, asked } = prepare(['createJob']);
  for (const action of [scheduleForLater, createAndCompleteJob]) await expect(action(plan())).rejects.toBe(failure);
  await expect(startNotSavedJob(plan(), true)).rejects.toBe(failure);
  expect(asked()).toEqual(['createJob', 'countActiveJobs', 'createJob', 'createJob']);
});

test('a job that is there, but can not be started, is opened', async () => {
  const refused = prepare([], { agreeToSafetyChecklist: async () => false });
  expect(await startNotSavedJob(refused.plan(), true)).toEqual({ to: 'summary', job });
});

test('what could not be sent after the job is told, and stays to be sent by the next press', async () => {
  draft().setComment('  Mind the wind ');
  const preview = { to: 'preview' };
  draft().setReviewerId('advisor');
  const unasked = prepare(['requestReview']);
  expect(await startNotSavedJob(unasked.plan(), false)).toEqual(preview);
  expect(unasked.calls.report).toHaveBeenCalledWith(failure, 'errors.updateJob.message');
  const silent = prepare(['addComment']);
  expect(await scheduleForLater(silent.plan())).toEqual(preview);
  expect(silent.calls.report).toHaveBeenCalledWith(failure, 'errors.addJobNote.message');
  expect(silent.made.at(-1)).toEqual(['addComment', '7', 'Mind the wind', `${draft().recordKey}/comment`]);

  for (const failing of ['finishJob', 'editCompletedDate', 'updateJob']) {
    draft().setStartDate('2026-05-11T06:00:00');
    const unfinished = prepare([failing]);
    expect(await createAndCompleteJob(unfinished.plan()), failing).toEqual(preview);
    expect(unfinished.calls.report).toHaveBeenCalledWith(failure, 'errors.completeJob.message');
    expect(unfinished.made[1][1]).toMatchObject({ startDate: '2026-05-11T06:00:00' });
  }
});

test('work that is done ends when it began, and belongs to whoever registers it if nobody was given it', async () => {
  draft().setDueDate('2026-05-11');
  draft().setStartDate('2026-05-11T06:00:00');
  const { plan, made } = prepare();
  expect(await createAndCompleteJob(plan())).toEqual({ to: 'jobs' });
  expect(made.find(([name]) => name === 'createRun')?.[2]).toBe('me');
  const times = { startDate: '2026-05-11T06:00:00', completedDate: '2026-05-11T06:00:00', dueDate: '2026-05-11' };
  expect(made.at(-1)).toEqual(['updateJob', '7', times]);
});

test('a sowing waits for other work on its field, and keeps the day on which it was done', async () => {
  draft().setJobType('SOW_PLANT');
  draft().setFields([{ id: '1' } as never]);
  draft().setDueDate('2026-05-11');
  const busy = prepare([], { countActiveJobs: async () => 2 });
  expect(await createAndCompleteJob(busy.plan())).toEqual({ to: 'activeJobs', count: 2 });
  expect(busy.asked()).toEqual([]);
  const unknown = prepare(['countActiveJobs']);
  expect(await createAndCompleteJob(unknown.plan())).toEqual({ to: 'preview' });
  expect(unknown.calls.report).toHaveBeenCalledWith(failure, 'errors.fetchActiveJobs.message');

  const free = prepare();
  await createAndCompleteJob(free.plan());
  expect(free.made.at(-1)).toEqual(['editCompletedDate', '7', dateToApiFormat(new Date(2026, 4, 11, 12))]);
  draft().setDueDate(today);
  const now = prepare();
  await createAndCompleteJob(now.plan());
  expect(now.asked().at(-1)).toBe('finishJob');
});

test('a saved job with places is accepted for its new assignee, on the fields of its places', async () => {
  const point = (id: string) => ({
    field: { id },
    point: { x: 1, y: 2 },
    completed: false,
    comment: null,
    images: null,
  });
  const multiLocationJobType = { name: 'DEAD_PLANTS', jobPoints: [point('3'), point('3'), point('4')] };
  draft().setMultiLocationJob({ ...job, multiLocationJobType } as unknown as Api.JobFragment);
  draft().changeAssignedAccount({ id: 'ann', assignedAccountId: 'ann' });
  const { plan, made } = prepare();
  expect(await scheduleForLater(plan())).toEqual({ to: 'jobs' });
  expect(made[0]).toEqual(['acceptJob', '7', { assignedAccountId: 'ann' }]);
  expect(made[1]).toMatchObject(['updateJob', '7', { dueDate: today, fields: ['3', '4'] }]);
  expect(made[1][2]).not.toHaveProperty('multiLocationJobType');

  const broken = prepare(['updateJob']);
  expect(await scheduleForLater(broken.plan())).toEqual({ to: 'summary', job });
});

test('a recommendation has its reasons with it, and leaves people and machines to the farm', async () => {
  draft().setJustificationIds(['j1']);
  draft().setEquipment({ id: 'sprayer' });
  draft().changeAssignedAccount({ id: 'me', assignedAccountId: 'me' });
  const { plan, made } = prepare();
  await recommendJob(plan());
  expect(made[0][1]).toMatchObject({ justificationIds: ['j1'], assignedAccountId: null });
  expect(made[0][1]).not.toHaveProperty('equipment');
});
