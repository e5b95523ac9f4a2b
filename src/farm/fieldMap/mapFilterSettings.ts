import { useGetAccountLocationSetting } from '@/core/currentFarm';

/** What the maps show until the user has chosen */
export const DEFAULT_MAP_FILTERS = { monitoringNotes: true, hazardNotes: true };

/** The optional layers that the user wants on this farm's maps */
export const useMapFilterSettings = () =>
  useGetAccountLocationSetting().data?.getAccountLocationSetting ?? DEFAULT_MAP_FILTERS;
