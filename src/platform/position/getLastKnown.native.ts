import * as Location from 'expo-location';
import type { Place } from './types';
import { toPlace } from './toPlace';

export async function getLastKnown(): Promise<Place | null> {
  const location = await Location.getLastKnownPositionAsync();
  return location && toPlace(location);
}
