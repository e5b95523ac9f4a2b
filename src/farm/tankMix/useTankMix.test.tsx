import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { JOBS } from '../../../backend/features/jobs/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { useJobStore } from '../jobDraft/store';
import { useJobBasedOnRole } from '../jobs/data';
import { useTankMix } from './useTankMix';

test('a rate whose mix could not be computed leaves no amounts of the one before', async () => {
  const { id } = openBackend().store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })!;
  const { result, line } = await openHook(() => {
    const draft = useJobStore();
    return { job: useJobBasedOnRole(id).job, mix: useTankMix(draft) };
  });
  await waitFor(() => expect(result.current.job).toBeTruthy());
  act(() => useJobStore.getState().createStoreFromJobApi(result.current.job!));
  const getAmount = () => result.current.mix.consumption?.useFixedUnits?.products?.[0].amount;
  await waitFor(() => expect(getAmount()).toBeGreaterThan(0));
  line.isCut = true;
  const [treatment] = useJobStore.getState().treatments;
  act(() => useJobStore.getState().setTreatments([{ ...treatment, amount: '0.3' }]));
  await waitFor(() => expect(result.current.mix.error).toBeTruthy());
  expect(getAmount()).toBeUndefined();
});
