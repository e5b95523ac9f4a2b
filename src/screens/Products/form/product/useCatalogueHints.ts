import { format } from 'date-fns/format';
import type { Product } from '@/farm/products/data';
import { PRODUCT_GOVERNMENT_SOURCE_NAME } from '@/farm/products/officialSources';
import { useIntl } from '@/i18n';
import { calendarDayFromApi, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';

export type CatalogueHints = Partial<Record<'manufacturer' | 'registrationNumber' | 'licenseExpirationDate', string>>;

/** Which register the details of an official product come from, and when it was read */
export function useCatalogueHints(official: Product['governmentProductSpec'] | undefined): CatalogueHints {
  const { t } = useIntl();
  const source = PRODUCT_GOVERNMENT_SOURCE_NAME[official?.country ?? ''] ?? '';
  const day = calendarDayFromApi(official?.governmentReleaseDate);
  if (!day) return {};
  const release = { source, date: format(day, getDayFormat(DISPLAY_DATE_FORMAT)) };
  return {
    manufacturer: t('treatments.productDetails.details.manufacturerHint', release),
    registrationNumber: t('treatments.productDetails.details.registrationNumberHint', release),
    licenseExpirationDate: t('treatments.productDetails.details.licenseExpirationDateHint', release),
  };
}
