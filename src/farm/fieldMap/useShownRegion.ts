import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import { getMapRegionZoomLevel } from '../fields/geometry';
import type { Field } from '../fields/types';

/** What the map shows, for its labels: where the fields are, until the map has told */
export function useShownRegion(fields: readonly Field[]) {
  const { width } = useWindowDimensions();
  const [settledRegion, followRegion] = useState<Region>();
  const region = settledRegion ?? (fields.length > 0 ? getFieldsRegion(fields) : undefined);
  return { region, width, zoom: region ? getMapRegionZoomLevel(region, true, width) : null, followRegion };
}
