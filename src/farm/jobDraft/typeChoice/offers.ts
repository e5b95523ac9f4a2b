import { JobTypeEnum } from '@/core/schema/enums';
import type { CustomJobType } from '../../jobs/customTypes/data';
import { CREATE_BUTTON_TYPE } from '../../jobs/jobTypes';

const { Spraying, Fertilizer, IrrigateFertigate, MultiLocation, Harvest, SowPlant } = JobTypeEnum;

/** What one tile offers: a type that every farm knows, one of the farm's own, or a new one of these */
export type JobTypeOffer =
  | { type: Exclude<JobTypeEnum, 'CUSTOM'> | typeof CREATE_BUTTON_TYPE; customType?: undefined }
  | { type: 'CUSTOM'; customType: CustomJobType };

type Viewer = { accountId: string; isAdvisor: boolean; isSIEXLocation: boolean };

/**
 * The types of jobs that somebody can plan, in their order. `mandatory` are those that a Spanish farm has to report;
 * elsewhere there are none. Advisors neither harvest nor sow, and see the farm's own types only where they made them.
 */
export function offerJobTypes(customTypes: readonly CustomJobType[], { accountId, isAdvisor, isSIEXLocation }: Viewer) {
  const own = customTypes.filter(({ author }) => !isAdvisor || author?.id === accountId);
  const last: JobTypeOffer[] = [
    ...own.map((customType) => ({ type: JobTypeEnum.Custom, customType })),
    { type: CREATE_BUTTON_TYPE },
  ];
  const offer = (...types: Exclude<JobTypeEnum, 'CUSTOM'>[]): JobTypeOffer[] => types.map((type) => ({ type }));
  if (isSIEXLocation)
    return { mandatory: offer(Spraying, Fertilizer), other: [...offer(MultiLocation, Harvest), ...last] };
  const common = offer(Spraying, Fertilizer, IrrigateFertigate, MultiLocation);
  return { mandatory: [], other: [...common, ...(isAdvisor ? [] : offer(Harvest, SowPlant)), ...last] };
}
