import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, onTestFinished, test } from 'vitest';
import { dayAt } from '../../../backend/days';
import { findAccountByEmail } from '../../../backend/features/people/accounts';
import { CUSTOM_JOB_TYPES, type JobRecord, JOBS } from '../../../backend/features/jobs/records';
import { FARMS } from '../../../backend/features/farms';
import { cache } from '@/core/graphql/cache';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import type { JobsFilterValues } from '@/farm/jobs/filters';
import { RenderJobStatusEnum } from '@/farm/jobs/status';
import { switchLocale } from '@/i18n/store';
import { dateToApiFormat } from '@/lib/dates';
import { press } from '@/lib/testing/press';
import type { ScreenProps, TabScreenProps } from '@/ui/navigation';
import { JobsScreen } from './JobsScreen';

const TODAY = dayAt('Europe/Oslo');

/** The tab on a farm with no other jobs than these, each of a kind named after it */
function openJobs(
  jobs: Record<string, Partial<JobRecord>>,
  {
    person,
    filters,
    Screen = JobsScreen,
  }: { person?: string; filters?: Partial<JobsFilterValues>; Screen?: ComponentType<TabScreenProps<'Jobs'>> } = {},
) {
  const opened = openScreen(Screen as unknown as ComponentType<ScreenProps<'Jobs'>>, { filters }, { person });
  const { store } = opened;
  const { id: farmId } = store.first(FARMS, { name: 'Solberg gård' })!;
  for (const { id } of store.find(JOBS)) store.remove(JOBS, id);
  for (const [name, job] of Object.entries(jobs)) {
    const { id: customJobTypeId } = store.add(CUSTOM_JOB_TYPES, { farmId, authorId: '1', name });
    store.add(JOBS, {
      farmId,
      jobType: 'CUSTOM',
      jobStatus: 'NOT_STARTED',
      fieldIds: [],
      authorId: '1',
      customJobTypeId,
      dueDate: TODAY,
      ...job,
    });
  }
  return opened;
}
const isShown = (text: string) => screen.queryByText(text) !== null;

test('a figure shows the jobs that it counts; pressed again, those to be done', async () => {
  openJobs({
    Pruning: {},
    Mowing: { jobStatus: 'COMPLETED', completedDate: dateToApiFormat(new Date()) },
  });
  await screen.findByText('Pruning');
  expect(isShown('Mowing')).toBe(false);
  await press('Done this week');
  await screen.findByText('Mowing');
  expect(isShown('Pruning')).toBe(false);
  await press('Done this week');
  await screen.findByText('Pruning');
});

test('"Planned today" shows the jobs of the new day when the app was left open overnight', async () => {
  const yesterday = { jobStatuses: ['TODO', 'OVERDUE', 'IN_PROGRESS'], dateFrom: '2026-05-12', dateTo: '2026-05-12' };
  openJobs({ Pruning: {}, Mowing: { dueDate: '2026-05-12' } }, { filters: yesterday as Partial<JobsFilterValues> });
  await screen.findByText('Pruning');
  expect(isShown('Mowing')).toBe(false);
});

test('without a signal the figures and filters stay, and lead back to what was there', async () => {
  const { line } = openJobs({ Pruning: {} });
  await screen.findByText('Pruning');
  await screen.findByText('Done this season');
  line.isCut = true;
  await press('Done this season');
  await screen.findByText('Retry');
  expect(isShown('Planned today')).toBe(true);
  expect(isShown('Completed')).toBe(true);
  await press('Done this season');
  await screen.findByText('Pruning');
});

test('a farm with jobs never looks like a new one', async () => {
  const { line, sent } = openJobs({ Pruning: { jobStatus: 'COMPLETED', completedDate: '2025-05-13T10:00:00' } });
  await screen.findByText('Nothing left to do');
  expect(sent).toContain('GetOneJob');
  expect(isShown('Type')).toBe(true);
  await screen.findByText('Done this season');
  line.isCut = true;
  await press('Done this season');
  await screen.findByText('Retry');
  expect(isShown('No jobs yet - create your first job')).toBe(false);
});

test('who has done his last job finds it from where he stands', async () => {
  openJobs({ Pruning: { jobStatus: 'COMPLETED', completedDate: '2025-05-13T10:00:00' } });
  await press('Show completed jobs');
  await screen.findByText('Pruning');
});

test.each([
  ['farmer', 'No jobs yet - create your first job'],
  ['advisor', 'No jobs yet - create your first job'],
  ['crew', 'Nothing left to do'],
])('on a farm without a job the %s reads "%s"', async (person, text) => {
  openJobs({}, { person });
  await screen.findByText(text);
});

test('pages of which nothing is shown lead on to the first job that is', async () => {
  const { store, sent } = openJobs({ Pruning: { dueDate: '2026-01-01' } }, { person: 'advisor' });
  const { id, ...pruning } = store.first(JOBS, {})!;
  const { id: authorId } = findAccountByEmail(store, 'advisor@tillora.example')!;
  store.change(JOBS, id, { authorId });
  // What the farm accepted of his advice is not for him to do.
  const advised = { ...pruning, authorId, jobType: 'SPRAYING', customJobTypeId: null, dueDate: '2027-01-01' } as const;
  for (let count = 0; count < 25; count += 1) store.add(JOBS, advised);
  await screen.findByText('Pruning');
  expect(sent.filter((name) => name === 'GetJobsTabData')).toHaveLength(3 + 2); // and what is planned today, and his own
});

test('another screen opens the list with filters of its own', async () => {
  openJobs(
    { Pruning: {}, Mowing: { jobStatus: 'COMPLETED', completedDate: '2025-05-13T10:00:00' } },
    { filters: { jobStatuses: ['COMPLETED'], jobType: 'exclude-SOW_PLANT' } },
  );
  await screen.findByText('Mowing');
  expect(isShown('Pruning')).toBe(false);
  expect(isShown('All job types − Sow / plant')).toBe(true);
});

test('whoever is led to the list with the same filters once more sees them again', async () => {
  const filters: Partial<JobsFilterValues> = { jobStatuses: [RenderJobStatusEnum.Completed] };
  const Jobs = (props: TabScreenProps<'Jobs'>) => (
    <>
      <JobsScreen {...props} />
      <button onClick={() => props.navigation.setParams({ filters })}>Lead there again</button>
    </>
  );
  openJobs(
    { Pruning: {}, Mowing: { jobStatus: 'COMPLETED', completedDate: dateToApiFormat(new Date()) } },
    { filters, Screen: Jobs },
  );
  await screen.findByText('Mowing');
  await press('Planned today');
  await screen.findByText('Pruning');
  await press('Lead there again');
  await screen.findByText('Mowing');
});

test('a job leads to the screen for its kind', async () => {
  const { went, store } = openJobs({ Pruning: {} });
  fireEvent.click(await screen.findByText('Pruning'));
  await waitFor(() => expect(went).toEqual([['JobSummary', { jobId: store.first(JOBS, {})!.id }]]));
});

test('who drives into a dead spot finds what is planned today, however much is planned for later', async () => {
  const { store, sent, line } = openJobs({ Pruning: {}, Mowing: { dueDate: '2199-05-01' } }, { person: 'crew' });
  const [pruning, { id: _, ...mowing }] = store.find(JOBS);
  store.change(JOBS, pruning!.id, { assignedAccountId: findAccountByEmail(store, 'crew@tillora.example')!.id });
  for (let count = 0; count < 10; count += 1) store.add(JOBS, mowing);
  await screen.findAllByText('Mowing');
  await waitFor(() => expect(sent).toContain('GetJob'));
  line.isCut = true;
  await press('Planned today');
  await screen.findByText('Pruning');
});

test('a job that was read ahead is read again once the office has changed it, and in another language', async () => {
  const { store, sent } = openJobs({ Pruning: {} }, { person: 'crew' });
  const { id } = store.first(JOBS, {})!;
  store.change(JOBS, id, { assignedAccountId: findAccountByEmail(store, 'crew@tillora.example')!.id });
  const untilHeld = (dueDate: string) =>
    waitFor(() => expect(JSON.stringify(cache.extract())).toMatch(new RegExp(`"job\\(.{0,400}"dueDate":"${dueDate}"`)));
  await untilHeld(TODAY);
  store.change(JOBS, id, { dueDate: '2026-01-01' });
  readAgainInFront();
  await untilHeld('2026-01-01');

  onTestFinished(() => act(() => switchLocale('en')));
  sent.length = 0;
  await act(() => switchLocale('de'));
  await waitFor(() => expect(sent).toContain('GetJob'));
});
