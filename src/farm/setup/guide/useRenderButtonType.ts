import { useLocationTypeCheck } from '@/core/currentFarm';
import { useHasLocationFields } from '../../fields/data';
import { useIsJobExist } from '../../jobs/lists';
import { useProducts } from '../../products/data';

export type GuideButtonRenderType = 'AddField' | 'AddSprayJob' | 'TakeProductStock';

/** How many products of the farm there are; one row of them is read */
export const useProductCount = (hasInventory?: boolean, skip?: boolean) =>
  useProducts({ filterBy: { hasInventory }, limit: 1, skip });

/** The next useful step on the farm; none while something is still being read, or when all is done. */
export function useRenderButtonType({ skip }: { skip: boolean }): GuideButtonRenderType | undefined {
  const { isGlobalLocation, isSIEXLocation, isSwissLocation } = useLocationTypeCheck();
  const fields = useHasLocationFields({ skip: skip || isSIEXLocation || isSwissLocation });
  const jobs = useIsJobExist({ skip });
  const missingStock = useProductCount(false, skip);
  if (skip || fields.loading || jobs.loading || missingStock.loading) return undefined;
  if (isGlobalLocation && !fields.hasLocationFields) return 'AddField';
  if (!jobs.isJobExist) return 'AddSprayJob';
  return missingStock.totalElements > 0 ? 'TakeProductStock' : undefined;
}
