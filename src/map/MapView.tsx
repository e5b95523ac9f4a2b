import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationsContext } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { DEFAULT_REGION, type Region } from '@/lib/geometry';
import { MAP_TILE_ATTRIBUTION, MAP_TILE_URL } from '@/platform/settings';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';
import { BareMap, FeatureLayers } from './adapter';
import { GRID_LAYERS, makeGrid } from './ground';
import { GROUND_COLOR, GROUND_SLOT } from './style';
import type { MapViewProps } from './types';
import { UserPositionDot } from './UserPositionDot';

const IS_SATELLITE = MAP_TILE_URL !== '';

/** The one map of the app, on every platform. */
export function MapView({
  initialRegion = DEFAULT_REGION,
  showsUserLocation,
  onUserLocationChange,
  onRegionChangeComplete,
  overlay,
  style,
  testID,
  children,
  ...rest
}: MapViewProps) {
  const [settledRegion, setSettledRegion] = useState<Region>(rest.region ?? initialRegion);
  const { t } = useIntl();
  const isImperial = useLocationsContext()?.userLocation?.isImperialUnitSystem ?? false;
  const [hasImagery, setHasImagery] = useState(IS_SATELLITE);
  const settle = (region: Region) => {
    setSettledRegion(region);
    setHasImagery(IS_SATELLITE); // perhaps the signal is back: the next missing piece tells
    onRegionChangeComplete?.(region);
  };
  const grid = makeGrid(settledRegion, isImperial);

  return (
    <View style={[styles.map, style]} testID={testID}>
      <BareMap
        {...rest}
        initialRegion={initialRegion}
        onRegionChangeComplete={settle}
        onImageryMissing={() => setHasImagery(false)}
      >
        {grid && <FeatureLayers data={grid.data} layers={GRID_LAYERS} slot={GROUND_SLOT} />}
        {children}
        {showsUserLocation && <UserPositionDot onChange={onUserLocationChange} />}
      </BareMap>
      {grid && !hasImagery && !rest.isStatic && (
        <View style={styles.legend} pointerEvents="none">
          <View style={styles.square} />
          <AppText style={styles.legendText}>
            {grid.size} {t(`units.${grid.unit}`)}
          </AppText>
        </View>
      )}
      {hasImagery && MAP_TILE_ATTRIBUTION !== '' && (
        <AppText style={styles.attribution}>{MAP_TILE_ATTRIBUTION}</AppText>
      )}
      {overlay}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: GROUND_COLOR },
  legend: { position: 'absolute', left: 8, bottom: 8, flexDirection: 'row', alignItems: 'center', gap: 6 },
  square: { width: 12, height: 12, borderWidth: 1, borderColor: 'rgba(255,255,255,0.7)' },
  legendText: { fontSize: 12, color: COLOR_WHITE, textShadowColor: COLOR_BLACK_60, textShadowRadius: 2 },
  attribution: { position: 'absolute', left: 4, bottom: 2, fontSize: 9, color: COLOR_WHITE, pointerEvents: 'none' },
});
