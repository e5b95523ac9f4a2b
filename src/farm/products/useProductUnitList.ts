import { useLocation } from '@/core/currentFarm';
import type { JobTypeEnum } from '@/core/schema/enums';
import { getProductUnitList } from './units';

/** The rate units that the current farm is offered for a type of job, or for any */
export const useProductUnitList = (jobType?: JobTypeEnum | null) =>
  getProductUnitList(useLocation().isImperialUnitSystem, jobType);
