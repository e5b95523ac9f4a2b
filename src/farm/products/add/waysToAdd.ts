import { JobTypeEnum, ProductTypeEnum } from '@/core/schema/enums';
import type { CompanyWithLibraries } from '@/farm/products/partners';
import type { TextKey } from '@/i18n';

/** A place from which products come: the official catalogue, a partner, or one's own head */
export type WayToAdd =
  | { id: 'government'; title: TextKey; subtitle: TextKey }
  | { id: 'own'; title: TextKey; subtitle: TextKey; type?: ProductTypeEnum }
  | ({ id: 'partner' } & CompanyWithLibraries);

const SOURCES = 'treatments.newTreatmentsAndProducts.addNewProduct';
const TYPES = 'treatments.newTreatments.selectProductType';

const OFFICIAL: WayToAdd = {
  id: 'government',
  title: `${SOURCES}.governmentTitle`,
  subtitle: `${SOURCES}.governmentSubtitleNew`,
};
const OWN: WayToAdd = { id: 'own', title: `${SOURCES}.ownTitle`, subtitle: `${SOURCES}.ownSubtitle` };

// The Spanish registry knows plant protection from its own list only, and fertilizers that farms write down.
const PLANT_PROTECTION: WayToAdd = {
  id: 'government',
  title: `${TYPES}.plantProtection`,
  subtitle: `${TYPES}.plantProtectionDesc`,
};
const FERTILIZERS: WayToAdd = {
  id: 'own',
  type: ProductTypeEnum.Fertilizer,
  title: `${TYPES}.fertilizers`,
  subtitle: `${TYPES}.fertilizersDesc`,
};

type Situation = {
  isSIEXLocation: boolean;
  /** The user may take from the official catalogue, and it has something left. */
  hasOfficial: boolean;
  companies: readonly CompanyWithLibraries[];
  /** Of the job that the product is for; none in the library */
  jobType?: JobTypeEnum;
};

/** The ways to add products, in the order of the list */
export function getWaysToAdd({ isSIEXLocation, hasOfficial, companies, jobType }: Situation): WayToAdd[] {
  if (isSIEXLocation) {
    if (!jobType) return [PLANT_PROTECTION, FERTILIZERS];
    if (jobType === JobTypeEnum.Spraying) return [OFFICIAL];
    return jobType === JobTypeEnum.Fertilizer ? [FERTILIZERS] : [];
  }
  const partners = companies.map((company) => ({ id: 'partner' as const, ...company }));
  return [...(hasOfficial ? [OFFICIAL] : []), ...partners, OWN];
}
