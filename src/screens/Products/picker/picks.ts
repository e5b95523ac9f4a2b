import { JobTypeEnum, ProductTypeEnum } from '@/core/schema/enums';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { Product } from '@/farm/products/data';

/** Each use of the products, as a job takes it */
export const makeTreatmentList = (products: readonly Product[]): TreatmentListItemType[] =>
  products.flatMap((product) =>
    (product.treatments ?? []).map((treatment) => ({
      id: treatment.id,
      name: product.name ?? '',
      amount: String(treatment.amount ?? 0),
      unit: treatment.unit,
      treatmentCauses: treatment.treatmentCauses,
      country: product.governmentProductSpec?.country,
      libraryImage: product.library?.company?.image?.path,
      originalProduct: product,
      originalTreatment: treatment,
    })),
  );

type Picks = readonly TreatmentListItemType[];

/** Items of a saved job have ids of their own: it is the treatment that counts. */
const isSame = (a: TreatmentListItemType) => (b: TreatmentListItemType) =>
  a.originalTreatment.id === b.originalTreatment.id;

export const isPicked = (picks: Picks, item: TreatmentListItemType): boolean => picks.some(isSame(item));

/** Those that stay picked are kept as they are, with the rate that was typed for them. */
export function togglePick(picks: Picks, item: TreatmentListItemType, singlePick: boolean): Picks {
  if (isPicked(picks, item)) return singlePick ? [] : picks.filter((pick) => !isSame(item)(pick));
  return singlePick ? [item] : [...picks, item];
}

export const canConfirm = (picks: Picks, singlePick: boolean): boolean =>
  singlePick ? picks.length === 1 : picks.length > 0;

/** The Spanish registry has plant protection of one type only, and everything else is fertilizer. */
export const getRegistryProductType = (jobType: JobTypeEnum): ProductTypeEnum =>
  jobType === JobTypeEnum.Spraying ? ProductTypeEnum.Other : ProductTypeEnum.Fertilizer;
