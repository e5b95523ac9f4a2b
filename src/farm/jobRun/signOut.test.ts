import { expect, test } from 'vitest';
import { getCleanUps } from '@/core/auth/atSignOut';
import { useJobTrackingStore } from './store';

test('the next user does not meet the running job of the last one', () => {
  const { setCurrentJobData, startStats } = useJobTrackingStore.getState();
  setCurrentJobData({ jobId: '1', jobType: 'SPRAYING' }, { id: '2' } as never);
  startStats();
  for (const cleanUp of getCleanUps()) cleanUp();
  expect(useJobTrackingStore.getState()).toEqual(useJobTrackingStore.getInitialState());
});
