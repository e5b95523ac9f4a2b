import type { LocationObject } from 'expo-location';
import type { Place } from '.';

export const toPlace = ({ coords, timestamp }: LocationObject): Place => ({ ...coords, timestamp });
