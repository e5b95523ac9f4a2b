import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSurroundings, pointToCoords, type Point } from '@/lib/geometry';
import { MapPin, Marker, PIN_ANCHOR } from '@/map';
import { AttachmentContainer } from '@/ui/photos/AttachmentContainer';
import { COLOR_MAIN } from '@/ui/theme';
import { useFieldsBasedOnRoleQuery } from '../fields/data';
import type { Field } from '../fields/types';
import { FieldMap } from './FieldMap';
import { Touchable } from '@/ui/touch/Touchable';

type LocationPointProps = ComponentProps<typeof AttachmentContainer> & {
  point: Point;
  onPress?: () => void;
  /** All fields of the farm, unless told otherwise */
  fields?: readonly Field[];
};

/** A point of the farm on a small still map */
export function LocationPoint({ point, onPress, fields, ...rest }: LocationPointProps) {
  const farm = useFieldsBasedOnRoleQuery({ skip: fields !== undefined });
  const shownFields = fields ?? farm.fields;
  const coordinate = pointToCoords(point);
  const map = (
    <View style={styles.map} pointerEvents="none">
      <FieldMap
        isStatic
        region={getSurroundings(point)}
        fields={shownFields}
        secondaryFieldIds={shownFields.map(({ id }) => id)}
        showFieldLabels={false}
        showMonitoringNotes={false}
      >
        <Marker key={`${point.y}${point.x}`} coordinate={coordinate} anchor={PIN_ANCHOR} zIndex={20}>
          <MapPin color={COLOR_MAIN} />
        </Marker>
      </FieldMap>
    </View>
  );
  return (
    <AttachmentContainer {...rest}>
      {onPress ? (
        <Touchable activeOpacity={1} onPress={onPress} style={styles.map}>
          {map}
        </Touchable>
      ) : (
        map
      )}
    </AttachmentContainer>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
