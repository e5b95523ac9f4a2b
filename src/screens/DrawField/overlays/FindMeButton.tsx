import { StyleSheet } from 'react-native';
import { explainMissingPosition } from '@/core/prompts';
import { useDrawFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { calculateDistance } from '@/lib/geometry';
import { DEFAULT_MAP_ZOOM } from '@/ui/constants';
import { GpsIcon } from '@/ui/icons';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { MapButton } from './MapButton';

const NEAR_METERS = 15;

/** Takes the map to where the user stands. */
export function FindMeButton() {
  const { t } = useIntl();
  const userLocation = useDrawFieldStore((map) => map.userLocation);
  const isThere = useDrawFieldStore(
    ({ mapCenter, userLocation: user }) =>
      mapCenter !== null && user !== null && calculateDistance(mapCenter, user, { units: 'meters' }) <= NEAR_METERS,
  );
  const setAnimateMapTo = useDrawFieldStore((map) => map.setAnimateMapTo);
  return (
    <MapButton
      style={styles.bottom}
      accessibilityLabel={t('labels.location')}
      onPress={() =>
        userLocation ? setAnimateMapTo({ center: userLocation, zoom: DEFAULT_MAP_ZOOM }) : explainMissingPosition()
      }
    >
      <GpsIcon color={isThere ? COLOR_MAIN : COLOR_BLACK_60} width={22} height={22} />
    </MapButton>
  );
}

const styles = StyleSheet.create({ bottom: { marginTop: 'auto' } });
