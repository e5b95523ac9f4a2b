import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState, type PropsWithChildren } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { FIELDS } from '../../../backend/features/fields/fields';
import { findAccountByEmail } from '../../../backend/features/people/accounts';
import { JOB_COMMENTS, JOB_RUNS, JOBS, type JobRecord } from '../../../backend/features/jobs/records';
import { addPoints } from '../../../backend/features/jobs/tracks';
import type { JobTypeEnum } from '../../../backend/schema/types';
import { openBackend } from '../../../backend/testing/openBackend';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { openScreen } from '@/core/testing/openScreen';
import { TrackRecorderProvider } from '@/core/tracking';
import { JobTrackingInitializer } from '@/farm/jobRun/JobTrackingInitializer';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { useJobBasedOnRole } from '@/farm/jobs/data';
import { AGREED, isWaiting, press as pressRun } from '@/farm/jobs/presses';
import { press } from '@/lib/testing/press';
import type { ScreenProps } from '@/ui/navigation';
import { JobRunningScreen } from './JobRunningScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

beforeEach(() => useJobTrackingStore.setState(useJobTrackingStore.getInitialState()));

/** The job that holds up all others */
const getHeldId = () => useJobTrackingStore.getState().currentJobData.jobId;

const START = '2026-05-01T06:00:00';
const at = (minute: number) => Date.parse(`${START}Z`) + minute * 60_000;

/** A job of the demo farm that the crew has driven for ten minutes, one kilometre north, and paused. */
function openRun(person: string, jobType: JobTypeEnum, change: Partial<JobRecord> = {}) {
  const { id: jobId } = openBackend().store.first(JOBS, { jobType, jobStatus: 'NOT_STARTED' })!;
  const Wrapper = ({ children }: PropsWithChildren) => (
    <TrackRecorderProvider>
      <JobTrackingInitializer />
      {children}
    </TrackRecorderProvider>
  );
  /** Others open the screen with the job that they have. */
  function Opener(props: ScreenProps<'JobRunning'>) {
    const { job } = useJobBasedOnRole(jobId);
    const [opened, setOpened] = useState(job);
    if (job && !opened) setOpened(job);
    return opened && <JobRunningScreen {...props} route={{ ...props.route, params: { job: opened } }} />;
  }
  const farm = openScreen(Opener, undefined, { person, wrapper: Wrapper });
  const { store } = farm;
  const driverId = findAccountByEmail(store, 'crew@tillora.example')!.id;
  const job = store.change(JOBS, jobId, { jobStatus: 'IN_PROGRESS', assignedAccountId: driverId, ...change });
  const history = [
    { timestamp: START, status: 'RUNNING' as const },
    { timestamp: '2026-05-01T06:10:00', status: 'PAUSED' as const },
  ];
  const run = { farmId: job.farmId, jobId, driverId, startDate: START, status: 'PAUSED' as const, history };
  const { id: runId } = store.add(JOB_RUNS, run);
  const points = [60, 60.0045, 60.009].map((y, index) => ({
    logDate: at(index * 5),
    position: { x: 10, y },
    speed: 2,
    heading: 0,
  }));
  addPoints(store, runId, points);
  const getComments = () => store.find(JOB_COMMENTS, { jobId }).map(({ note }) => note);
  return { ...farm, job, getComments, getStatus: () => store.get(JOBS, jobId)!.jobStatus };
}

test('a job ends at the press, and once with its comment, though the answer is lost', async () => {
  const { job, line, went, getComments, getStatus } = openRun('crew', 'SPRAYING');
  const known = getComments();
  await press('Finish');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: '  Windy ' } });
  line.losesAnswers = true;
  const button = screen.getAllByRole('button', { name: 'Finish' }).at(-1)!;
  fireEvent.click(button);
  fireEvent.click(button);
  expect(went).toEqual([['Jobs', { filters: {} }]]);
  expect(getHeldId()).toBe('');
  await waitFor(() => expect(getComments()).toEqual([...known, 'Windy']));
  line.losesAnswers = false;
  act(readAgainInFront);
  await waitFor(() => expect(isWaiting(job.id)).toBe(false));
  expect([getStatus(), getComments()]).toEqual(['COMPLETED', [...known, 'Windy']]);
  expect(document.querySelector('dialog')).toBeNull();
});

test('whoever looks on keeps what he saw while it can not be read again', async () => {
  const { line, store, job } = openRun('manager', 'SPRAYING');
  await screen.findByText('1.00');
  expect(screen.getByText('00:10')).toBeTruthy();
  expect(screen.getByText('Piotr Nowak is working')).toBeTruthy();
  expect(screen.queryByText('Resume')).toBeNull();
  line.isCut = true;
  await press('Update');
  await press('OK');
  expect(screen.getByText('1.00')).toBeTruthy();
  line.isCut = false;
  store.change(JOBS, job.id, { jobStatus: 'COMPLETED' });
  await press('Update');
  await screen.findByText('Piotr Nowak has finished');
  expect(screen.getByText('00:10:00')).toBeTruthy();
  expect(screen.queryByText('Update')).toBeNull();
});

test('a field is not sown while other work on it is left', async () => {
  const [{ fieldIds }] = openBackend().store.find(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' });
  const { went, getStatus } = openRun('crew', 'SOW_PLANT', { fieldIds });
  await press('Finish');
  await press('View Active Jobs');
  expect(went).toMatchObject([['Jobs', { filters: { field: fieldIds![0], jobType: 'exclude-SOW_PLANT' } }]]);
  expect(getStatus()).toBe('IN_PROGRESS');
  expect(getHeldId()).toBe(''); // or none of that work could be started
});

test("a harvest's form is told since when something grows on the fields of its job", async () => {
  const { store, job, went } = openRun('crew', 'HARVEST');
  const [{ sowDate }] = store.get(FIELDS, job.fieldIds[0])!.varieties;
  await waitFor(async () => {
    await press('Add harvest'); // once the farm's fields are read
    expect(went.at(-1)).toMatchObject(['RegisterHarvest', { fieldsPreselected: [{ varieties: [{ sowDate }] }] }]);
  });
});

test('whoever leaves some places for another day can start the next job', async () => {
  const { job, went } = openRun('crew', 'MULTI_LOCATION');
  await waitFor(() => expect(getHeldId()).toBe(job.id));
  await press('Save');
  expect(went).toEqual([['Jobs', { filters: {} }]]);
  expect(getHeldId()).toBe('');
});

test('whose job was deleted in the meantime hears it once, and is led back to the others', async () => {
  const { job, line, store, went } = openRun('crew', 'SPRAYING');
  const { id: jobId, farmId } = job;
  await screen.findByText('Resume');
  line.isCut = true;
  act(() => ([AGREED, JobRunStatusEnum.Running] as const).forEach((status) => pressRun({ farmId, jobId, status })));
  await screen.findByText('Pause');
  for (const { id } of store.find(JOB_RUNS, { jobId })) store.remove(JOB_RUNS, id);
  store.remove(JOBS, jobId);
  line.isCut = false;
  act(readAgainInFront);
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  await waitFor(() => expect(isWaiting(jobId)).toBe(false));
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  const alerts = [...document.querySelectorAll('dialog')].map(({ textContent }) => textContent);
  expect(alerts).toEqual([expect.stringContaining('Somebody has deleted this job')]);
});
