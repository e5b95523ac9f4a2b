export * from './area';
export * from './currency';
export * from './data';
export * from './enteredDays';
export { offerFarms, type UserLocation } from './farmChoice';
export * from './farmInput';
export { FarmOfScreen } from './FarmOfScreen';
export * from './featureFlags';
export { useLocationSwitcherStore } from './farmSwitcher';
export { chooseFirstRoute, type FirstRoute } from './firstRoute';
export {
  LocationContext,
  LocationProvider,
  useLocation,
  useLocationsContext,
  useUserLocations,
  type LocationContextValue,
} from './LocationProvider';
export { useFarmCreated, useSwitchToNewFarm } from './newFarm';
export * from './permissions';
export * from './seasons';
export * from './stores';
export * from './timelineTabs';
export { useAreaFormatter } from './useAreaFormatter';
export * from './useRole';
export * from './useSeasons';
export { useWeightFormatter, useWeightParts } from './useWeightFormatter';
