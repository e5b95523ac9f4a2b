import { waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { dayAt } from '../../../backend/days';
import { JOBS } from '../../../backend/features/jobs/records';
import { findAccountByEmail } from '../../../backend/features/people/accounts';
import { openScreen } from '@/core/testing/openScreen';
import type { ScreenProps } from '@/ui/navigation';
import { JobsScreen } from './JobsScreen';

vi.mock('@react-navigation/native', async (original) => ({ ...(await original<object>()), useIsFocused: () => false }));

const Screen = JobsScreen as unknown as ComponentType<ScreenProps<'Jobs'>>;

test('what the office changes of a job of today is read while its driver looks at the map', async () => {
  const timers = vi.spyOn(globalThis, 'setTimeout');
  const { store, sent } = openScreen(Screen, undefined, { person: 'crew' });
  const { id: assignedAccountId } = findAccountByEmail(store, 'crew@tillora.example')!;
  const { id: jobId, treatments = [] } = store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })!;
  for (const { id } of store.find(JOBS)) if (id !== jobId) store.remove(JOBS, id);
  store.change(JOBS, jobId, { assignedAccountId, dueDate: dayAt('Europe/Oslo') });
  const countReads = () => sent.filter((name) => name === 'GetJob').length;
  await waitFor(() => expect(countReads()).toBe(1));

  store.change(JOBS, jobId, { treatments: treatments.map((one) => ({ ...one, amount: 1 })) });
  for (const [lookAgain, ms] of timers.mock.calls.slice()) if (ms === 300_000) lookAgain();
  await waitFor(() => expect(countReads()).toBe(2));
});

test('what could not be read ahead for want of a signal is read once there is one', async () => {
  const timers = vi.spyOn(globalThis, 'setTimeout');
  const { sent, line } = openScreen(Screen, undefined, { person: 'crew' });
  line.meanwhile.GetJob = () => (line.isCut = true);
  const findPauses = () => timers.mock.calls.filter(([, ms]) => ms === 60_000);
  await waitFor(() => expect(findPauses()).not.toEqual([]));
  line.isCut = false;
  const tried = sent.length;
  for (const [tryAgain] of findPauses()) tryAgain();
  await waitFor(() => expect(sent.slice(tried)).toContain('GetJob'));
});
