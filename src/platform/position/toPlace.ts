import type { LocationObject } from 'expo-location';
import type { Place } from './types';

export const toPlace = ({ coords, timestamp }: LocationObject): Place => ({ ...coords, timestamp });
