import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { press } from '@/lib/testing/press';
import { addDays, dayAt } from '../../../../backend/days';
import { JOB_COMMENTS, JOBS } from '../../../../backend/features/jobs/records';
import { draftJob } from '../testing';
import { JobPreviewSummaryScreen } from './JobPreviewSummaryScreen';

vi.mock('@/core/tracking', () => ({ useTrackRecorder: () => ({ flushCoords: async () => true }) }));

const draft = () => useJobStore.getState();
const today = dayAt('Europe/Oslo');
const tomorrow = addDays(today, 1);
const comment = 'Mind the wind';

/** A spraying for tomorrow. `getMade` gives what the server has of it. */
async function openPreview(person?: string) {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setCauses([]);
  draft().setDueDate(tomorrow);
  draft().setComment(comment);
  draft().changeAssignedAccount({ id: 'x', assignedAccountId: 'somebody', firstName: 'Jo', lastName: 'Moe' });
  const farm = openScreen(JobPreviewSummaryScreen, undefined, { person });
  const { store } = farm;
  const known = store.find(JOBS).length;
  await screen.findByText('Spray summary');
  const getMade = () => ({
    jobs: store.find(JOBS).slice(known),
    comments: store.find(JOB_COMMENTS).filter(({ note }) => note === comment),
  });
  return { ...farm, getMade };
}
const JOBS_TAB = ['Jobs', { filters: {} }];

test('pressed twice on a slow line, a job is planned once', async () => {
  const { line, went, getMade } = await openPreview();
  draft().changeAssignedAccount(null);
  line.delay = 50;
  const button = await screen.findByText('Delegate job');
  fireEvent.click(button);
  fireEvent.click(button); // a busy phone hands over both presses before it draws anything
  await waitFor(() => expect(went).toEqual([JOBS_TAB]));
  const { jobs, comments } = getMade();
  expect(jobs).toMatchObject([{ jobType: 'SPRAYING', dueDate: tomorrow, jobStatus: 'NOT_STARTED' }]);
  expect(jobs[0]).not.toHaveProperty('startDate');
  expect(comments).toHaveLength(1);
});

test('once it is planned, the draft is emptied, and not another plan that a tapped message had covered', async () => {
  for (const covered of [undefined, { recordKey: newRecordKey(), comment: 'Before the rain' }]) {
    const { went } = await openPreview();
    draft().changeAssignedAccount(null);
    await press('Delegate job');
    await waitFor(() => expect(went).toEqual([JOBS_TAB]));
    act(() => useJobStore.setState({ ...covered }));
    cleanup();
    expect(draft()).toMatchObject(covered ?? { fields: [] });
  }
});

test('pressed again after a lost answer, it is the same job, as it is by then', async () => {
  const { line, went, getMade } = await openPreview();
  draft().changeAssignedAccount(null);
  line.losesAnswers = true;
  await press('Delegate job');
  await screen.findByText('Unable to create the job.');
  expect(getMade().jobs).toHaveLength(1);
  expect(went).toEqual([]);
  await press(/^ok$/i);
  line.losesAnswers = false;
  draft().setDueDate(addDays(today, 2));
  await press('Delegate job');
  await waitFor(() => expect(went).toEqual([JOBS_TAB]));
  expect(getMade().jobs).toMatchObject([{ dueDate: draft().dueDate }]);
});

test('an advisor recommends, and leaves people and machines to the farm', async () => {
  const { went, getMade } = await openPreview('advisor');
  expect(screen.queryByText('Assigned')).toBeNull();
  expect(screen.queryByText('Equipment')).toBeNull();
  expect(screen.queryByText('Request advisor review')).toBeNull();
  await press('Send to farmer');
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: { jobStatuses: ['RECOMMENDED', 'DRAFT'] } }]]));
  expect(getMade().jobs).toMatchObject([{ jobStatus: 'DRAFT', dueDate: tomorrow }]);
  expect(getMade().jobs[0].assignedAccountId).toBeFalsy();
});

test('whoever sprays today confirms first that he is protected', async () => {
  const { context, getMade } = await openPreview();
  // Jo Moe has left the farm: his job falls to whoever plans it.
  await waitFor(() => expect(draft().assignedAccount?.assignedAccountId).toBe(context.callerId));
  expect(screen.queryByText('Start now')).toBeNull(); // it is tomorrow's
  draft().setDueDate(today);
  await press('Start now');
  await press('I am wearing appropriate PPE');
  fireEvent.click(screen.getByText('Start job'));
  expect(getMade().jobs).toEqual([]);
  await press('I have read product labels');
  await press('Start job');
  await waitFor(() => expect(getMade().jobs[0]?.safetyChecklist).toHaveLength(2));
  expect(getMade().jobs).toHaveLength(1);
});

test("last year's work says that it is registered: the list of what is left to do doesn't show it", async () => {
  const { went, getMade } = await openPreview();
  draft().changeAssignedAccount(null);
  const lastYear = addDays(today, -370);
  draft().setDueDate(lastYear);
  draft().setStartDate(`${lastYear}T06:00:00`);
  await press('Register as completed');
  await screen.findByText(new RegExp(`^Completed · .* ${lastYear.slice(0, 4)}$`));
  expect(went).toEqual([JOBS_TAB]);
  expect(getMade().jobs).toMatchObject([{ jobStatus: 'COMPLETED', startDate: `${lastYear}T06:00:00` }]);
});
