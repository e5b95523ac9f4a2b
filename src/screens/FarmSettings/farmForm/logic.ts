import { DEFAULT_SEASON_CUT_OFF_DATE, makeLocationInput, normalizeInput, normalizeUpdate } from '@/core/currentFarm';
import { DEFAULT_AREA_UNIT } from '@/core/currentFarm/defaultAreaUnit';
import type * as Api from '@/core/graphql/api';
import { device } from '@/platform/device';

/** What a farm lacks is filled in from the device. */
export const toFarmValues = (farm: Partial<Api.LocationFragment>) => ({
  name: farm.name ?? '',
  orgNumber: farm.orgNumber ?? '',
  businessName: farm.businessName ?? '',
  country: farm.country ?? device.getCountry() ?? '',
  address: farm.address ?? '',
  zip: farm.zip ?? '',
  city: farm.city ?? '',
  currency: farm.currency ?? '',
  areaUnit: farm.areaUnit ?? DEFAULT_AREA_UNIT,
  seasonCutoffDate: farm.seasonCutoffDate || DEFAULT_SEASON_CUT_OFF_DATE,
  timeZone: farm.timeZone ?? device.getTimeZone(farm.country),
  productionMethods: farm.productionMethods ?? [],
  vatNumber: farm.vatNumber ?? '',
});

export type FarmValues = ReturnType<typeof toFarmValues>;

export const makeNewFarm = (values: FarmValues): Api.LocationInput => normalizeInput(values);

export const makeFarmChange = (farm: Api.LocationFragment, values: FarmValues): Api.LocationInput =>
  normalizeUpdate(farm, { ...makeLocationInput(farm), ...values });

/** The day of a year on which the season starts. Most years have no 29 February. */
export const toCutOffDate = (day: string): string => (day.endsWith('02-29') ? '02-28' : day.slice(5));
