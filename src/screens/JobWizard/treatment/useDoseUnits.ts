import type { ProductUnitEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import { useProductUnitList } from '@/farm/products/useProductUnitList';
import { emptyArr } from '@/lib/values';

/** What doses may be in. A saved job keeps its units: the farm may count in acres by now. */
export function useDoseUnits(): ProductUnitEnum[] {
  const offered = useProductUnitList(useJobStore((draft) => draft.jobType));
  const saved = useJobStore((draft) => (draft.isNewJob ? emptyArr : draft.treatments));
  return [...offered, ...saved.flatMap(({ unit }) => unit ?? [])];
}
