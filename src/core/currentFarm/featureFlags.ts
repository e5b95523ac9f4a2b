import { useQuery } from '@apollo/client/react';
import { GET_FEATURE_FLAGS } from './documents';
import { useLocationsContext } from './LocationProvider';
import type { SeasonBoundaries } from './seasons';
import { useSeasonBoundaries } from './useSeasons';

function useFeatureFlag(name: 'TIMESHEET' | 'SALE' | 'CUADERNO_DIGITAL') {
  const farmId = useLocationsContext()?.userLocation?.id;
  const { data, previousData } = useQuery(GET_FEATURE_FLAGS);
  const farm = (data ?? previousData)?.locations.find(({ id }) => id === farmId);
  return farm?.featureFlags.find((flag) => flag.name === name);
}

export const useTimesheetEnabled = (): boolean => useFeatureFlag('TIMESHEET')?.active === true;
export const useSalesEnabled = (): boolean => useFeatureFlag('SALE')?.active === true;
export const useCuadernoDigitalEnabled = (): boolean => useFeatureFlag('CUADERNO_DIGITAL')?.active === true;

/** The season in which the farm began to keep its sales in the app, else the current one. */
export const useSalesActivationSeason = (): SeasonBoundaries =>
  useSeasonBoundaries(useFeatureFlag('SALE')?.activationDate ?? undefined);
