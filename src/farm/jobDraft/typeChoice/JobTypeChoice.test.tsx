import { screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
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

test('a type that somebody else has deleted since is no longer on offer', async () => {
  const { store } = openScreen(OpenedAgain);
  const [{ id, name }] = store.find(CUSTOM_JOB_TYPES);
  await screen.findByText(name);
  await press('Leave');
  store.change(CUSTOM_JOB_TYPES, id, { deleted: true });
  await press('Come back');
  await waitFor(() => expect(screen.queryByText(name)).toBeNull());
});
