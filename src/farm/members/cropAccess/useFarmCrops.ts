import { useState } from 'react';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { getUniqueLocationCategories, uniqueById } from '../../fields/crops';
import { useFieldsQuery } from '../../fields/data';
import type { VarietyCategory } from '../../fields/types';

export type FarmCrops = {
  /** What grows on the farm. Nothing until its fields are read: no advisor can be saved before. */
  crops: VarietyCategory[] | undefined;
  error: unknown;
  refetch: () => Promise<unknown>;
};

/** `skip` is for those who aren't advisors: they see all crops. */
export function useFarmCrops(locationId: string, skip = false): FarmCrops {
  const { data, error, refetch } = useFieldsQuery({ variables: { locationId }, skip });
  useKeepFresh(async () => skip || refetch());
  return { crops: data && getUniqueLocationCategories(data.getFields.content), error, refetch };
}

/** With all that is granted already: what the farm doesn't grow this year is seen again in spring, or taken back here. */
export const withGranted = (farmCrops: FarmCrops, granted?: readonly VarietyCategory[] | null): FarmCrops => ({
  ...farmCrops,
  crops: farmCrops.crops && uniqueById([...farmCrops.crops, ...(granted ?? [])]),
});

/** What somebody who becomes an advisor is to see: at first all that grows on the farm, then what is left ticked of it. */
export function useNewAdvisorCrops(locationId: string, skip = false) {
  const farmCrops = useFarmCrops(locationId, skip);
  const [chosen, setChosenIds] = useState<string[]>();
  const farmIds = farmCrops.crops?.map(({ id }) => id) ?? [];
  return { farmCrops, chosenIds: chosen?.filter((id) => farmIds.includes(id)) ?? farmIds, setChosenIds };
}
