export * from './data';
export * from './farmInput';
export { offerFarms, type UserLocation } from './farmChoice';
export { chooseFirstRoute, type FirstRoute } from './firstRoute';
export {
  LocationContext,
  LocationProvider,
  useLocation,
  useLocationsContext,
  useUserLocations,
  type LocationContextValue,
} from './LocationProvider';
export * from './permissions';
export * from './stores';
