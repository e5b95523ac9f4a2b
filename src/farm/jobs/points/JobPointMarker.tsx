import { View } from 'react-native';
import { pointToCoords } from '@/lib/geometry';
import { MapPin, Marker, type MarkerProps, PIN_ANCHOR } from '@/map';
import { getPointColor } from './colors';
import type { JobPoint } from './inputs';

/** Above the labels of the fields */
const Z_INDEX = 20;

type JobPointMarkerProps = Omit<MarkerProps, 'coordinate' | 'anchor' | 'children'> & {
  point: Pick<JobPoint, 'point' | 'completed'>;
  /** Larger: it is chosen, or a finger has it */
  isLifted?: boolean;
  /** Paler: so far only this device knows it. */
  isUnsent?: boolean;
};

/** A place of a job. Give it `getJobPointKey` as its key where places move or are ticked off. */
export const JobPointMarker = ({ point, isLifted, isUnsent = false, ...rest }: JobPointMarkerProps) => (
  <Marker zIndex={Z_INDEX} testID="jobPoint" {...rest} coordinate={pointToCoords(point.point)} anchor={PIN_ANCHOR}>
    <View style={{ opacity: isUnsent ? 0.5 : 1 }}>
      <MapPin color={getPointColor(point)} isLifted={isLifted} />
    </View>
  </Marker>
);
