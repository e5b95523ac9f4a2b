/** Where the device keeps the id of the farm that the user works in. */
export const CURRENT_LOCATION_STORAGE_KEY = '@currentLocationId';
