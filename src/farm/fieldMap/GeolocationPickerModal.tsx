import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { explainMissingPosition, usePrePromptControls } from '@/core/prompts';
import { useIntl } from '@/i18n';
import {
  coordsToPoint,
  getFieldByCoords,
  getFieldsRegion,
  getSurroundings,
  pointToCoords,
  type Coords,
  type Point,
  type Region,
} from '@/lib/geometry';
import {
  FindMeButton,
  MapPin,
  Marker,
  PIN_ANCHOR,
  type MapHandle,
  type UserPosition,
  type UserPositionEvent,
} from '@/map';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { tellMissing } from '@/ui/forms/missing';
import { CloseIcon } from '@/ui/icons';
import { SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { WindowLayer } from '@/ui/overlays/WindowLayer';
import { useFieldsBasedOnRoleQuery } from '../fields/data';
import type { Field } from '../fields/types';
import { FieldMap } from './FieldMap';

/** Devices without a fix report a position of zeros. */
export const isCoordsValid = ({ altitude, heading, latitude, longitude }: UserPosition): boolean =>
  [altitude, heading, latitude, longitude].some((value) => value !== 0);

/** The whole field around the place: a few steps of bare ground look the same everywhere. */
function getStart(point: Point, fields: readonly Field[]): Region {
  const field = getFieldByCoords(pointToCoords(point), fields);
  return field ? getFieldsRegion([field]) : getSurroundings(point);
}

type LocationPickerProps = {
  point?: Point | null;
  onLocationPicked: (point: Point) => void;
  hidePicker: () => void;
};

/** A card with a map on which one puts a pin */
export function LocationPicker({ point, onLocationPicked, hidePicker }: LocationPickerProps) {
  const { t } = useIntl();
  const { fields } = useFieldsBasedOnRoleQuery();
  const { canUseLocation } = usePrePromptControls();
  const map = useRef<MapHandle>(null);
  const userLocation = useRef<Coords>(null);
  const [pin, setPin] = useState(point ? pointToCoords(point) : undefined);

  const followUser = ({ nativeEvent: { coordinate } }: UserPositionEvent) => {
    if (!isCoordsValid(coordinate)) return;
    userLocation.current = coordinate;
    if (pin) return;
    setPin({ latitude: coordinate.latitude, longitude: coordinate.longitude });
    map.current?.animateToRegion(getStart(coordsToPoint(coordinate), fields));
  };
  const findMe = () => {
    if (userLocation.current) map.current?.animateCamera({ center: userLocation.current });
    else void explainMissingPosition();
  };
  const usePin = () => {
    if (pin) onLocationPicked(coordsToPoint(pin));
    hidePicker();
  };
  return (
    <View style={styles.backdrop}>
      <SafeScreenContainer top={false} style={styles.card}>
        <View style={styles.header}>
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {t('labels.location')}
          </AppText>
          <Touchable onPress={hidePicker} hitSlop={hitSlop(12)} accessibilityLabel={t('labels.close')}>
            <CloseIcon color={COLOR_BLACK_87} />
          </Touchable>
        </View>
        <View style={styles.map}>
          <FieldMap
            ref={map}
            {...(point && { initialRegion: getStart(point, fields) })}
            fields={fields}
            hasPin
            showsUserLocation={canUseLocation}
            onUserLocationChange={followUser}
            onPress={({ coordinate, action }) => action === 'press' && setPin(coordinate)}
            onLabelPress={({ coordinate }) => setPin(coordinate)}
            onMonitoringNotePress={setPin}
          >
            {pin && (
              <Marker
                coordinate={pin}
                anchor={PIN_ANCHOR}
                zIndex={20}
                draggable
                onDragEnd={({ coordinate }) => setPin(coordinate)}
              >
                <MapPin color={COLOR_MAIN} />
              </Marker>
            )}
          </FieldMap>
          <FindMeButton accessibilityLabel={t('labels.location')} onPress={findMe} />
        </View>
        <View style={styles.footer}>
          <AppButton greyBecause={tellMissing([!pin && t('labels.location')])} onPress={usePin}>
            {t('labels.use')}
          </AppButton>
        </View>
      </SafeScreenContainer>
    </View>
  );
}

type GeolocationPickerModalProps = Omit<ComponentProps<typeof WindowLayer>, 'children' | 'onRequestClose'> & {
  /** Where to start */
  point?: Point | null;
  onChange: (point: Point) => void;
  onRequestClose: () => void;
};

export const GeolocationPickerModal = ({ point, onChange, onRequestClose, ...rest }: GeolocationPickerModalProps) => (
  <WindowLayer {...rest} onRequestClose={onRequestClose}>
    <LocationPicker point={point} onLocationPicked={onChange} hidePicker={onRequestClose} />
  </WindowLayer>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: COLOR_BLACK_60 },
  card: { flexGrow: 0, flexBasis: 'auto', backgroundColor: COLOR_WHITE },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  title: { fontSize: 16, textTransform: 'uppercase' },
  map: { width: '100%', aspectRatio: 1, maxHeight: 480 },
  footer: { padding: 16 },
});
