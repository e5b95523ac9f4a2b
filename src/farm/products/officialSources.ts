import type { CountryCodeEnum } from '@/core/schema/enums';

/** The public body whose register a country's official catalogue follows */
export const PRODUCT_GOVERNMENT_SOURCE_NAME: Record<CountryCodeEnum, string> & Record<string, string | undefined> = {
  DE: 'BVL',
  ES: 'MAPA',
  CH: 'BLV',
  AT: 'AGES',
  AU: 'APVMA',
  IT: 'MIPAAF',
  US: 'USDA',
  CA: 'AAFC',
  GB: 'FERA',
};
