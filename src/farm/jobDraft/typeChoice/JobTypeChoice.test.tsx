import { act, cleanup, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { useUnsavedPoints } from '../../jobs/points/unsaved';
import { CUSTOM_JOB_TYPES } from '../../../../backend/features/jobs/records';
import { JobTypeChoice } from './JobTypeChoice';

function OpenedAgain() {
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <button onClick={() => setOpen(!isOpen)}>{isOpen ? 'Leave' : 'Come back'}</button>
      {isOpen && <JobTypeChoice />}
    </>
  );
}

afterEach(() => vi.unstubAllGlobals());

test('places that were marked and left go on in the next job, but not those that another tab is still marking', async () => {
  let add: ReturnType<typeof useUnsavedPoints>['add'];
  const openChoice = () =>
    openScreen(() => {
      ({ add } = useUnsavedPoints('traps', 'Traps'));
      return <JobTypeChoice />;
    });
  const { went } = openChoice();
  await screen.findByText('Multi-location');
  act(() => add({ point: { x: 11, y: 60 }, completed: false }));
  const held = [{ name: 'planning traps' }];
  vi.stubGlobal('navigator', { ...navigator, locks: { query: async () => ({ held }) } });
  await press('Multi-location');
  await screen.findByText('Type of job');
  expect(went).toEqual([]);
  cleanup();
  held.pop(); // that tab is closed
  const next = openChoice();
  await screen.findByText('Multi-location');
  await press('Multi-location');
  await waitFor(() => expect(next.went).toEqual([['ConfigureMultiLocation', { name: 'Traps' }]]));
});

test('a type that somebody else has deleted since is no longer on offer', async () => {
  const { store } = openScreen(OpenedAgain);
  const [{ id, name }] = store.find(CUSTOM_JOB_TYPES);
  await screen.findByText(name);
  await press('Leave');
  store.change(CUSTOM_JOB_TYPES, id, { deleted: true });
  await press('Come back');
  await waitFor(() => expect(screen.queryByText(name)).toBeNull());
});
