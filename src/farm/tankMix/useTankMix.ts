import { useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useQuietValue } from '@/ui/forms/useQuietValue';
import { makeJobInput } from '../jobDraft/input';
import { useJobStore } from '../jobDraft/store';
import type { JobDraft } from '../jobDraft/types';
import { useComputeJobConsumption } from '../jobs/data';

/** What decides about a mix besides the job's fields */
type MixChange = Pick<JobDraft, 'equipment' | 'treatments' | 'adjustedProductsPercentage' | 'adjustedWaterPercentage'>;

/**
 * The mix of the job that is being written, as it would be with this change. While it is computed, the last answer stays
 * on screen and `isLoading` says that it is of before; after a failure there is none, since it would be a wrong one.
 */
export function useTankMix(change: MixChange, { quietMs = 0 } = {}) {
  const { isSIEXLocation } = useUserData();
  const draft = useJobStore();
  const input = JSON.stringify(makeJobInput({ ...draft, ...change }, isSIEXLocation)); // the same content is no change
  const [quietInput] = useQuietValue(input, quietMs);
  const asked = quietMs ? quietInput : input;
  const { data, previousData, loading, error, refetch } = useComputeJobConsumption(JSON.parse(asked) as Api.JobInput);
  return {
    consumption: error ? undefined : (data ?? previousData)?.computeJobConsumption,
    isLoading: loading || asked !== input,
    error,
    retry: refetch,
  };
}
