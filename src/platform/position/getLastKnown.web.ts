import * as Location from 'expo-location';
import type { Place } from './types';
import { toPlace } from './toPlace';

/** Browsers keep the last position to themselves: asked for any, however old, they answer with it. */
export const getLastKnown = async (): Promise<Place | null> => toPlace(await Location.getCurrentPositionAsync());
