import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationsContext } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { DEFAULT_REGION, type Region } from '@/lib/geometry';
import { MAP_TILE_ATTRIBUTION } from '@/platform/settings';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';
import { BareMap, FeatureLayers, PictureLayer } from './adapter';
import { getRegionBounds } from './camera';
import { GRID_LAYERS, makeGrid } from './ground';
import { usePictures } from './pictures';
import { GROUND_COLOR, GROUND_SLOT } from './style';
import type { MapViewProps } from './types';
import { UserPositionDot } from './UserPositionDot';

/** The one map of the app, on every platform. */
export function MapView({
  initialRegion = DEFAULT_REGION,
  showsUserLocation,
  onUserLocationChange,
  onRegionChangeComplete,
  onImpossible,
  overlay,
  style,
  testID,
  children,
  ...rest
}: MapViewProps) {
  const [settledRegion, setSettledRegion] = useState<Region>(rest.region ?? initialRegion);
  const { t } = useIntl();
  const isImperial = useLocationsContext()?.userLocation?.isImperialUnitSystem ?? false;
  const { pictures, isCovered } = usePictures(getRegionBounds(settledRegion));
  const [isPictureMissing, setIsPictureMissing] = useState(false);
  const [isImpossible, setIsImpossible] = useState(false);
  const isBare = !isCovered || isPictureMissing;
  const settle = (region: Region) => {
    setSettledRegion(region);
    setIsPictureMissing(false); // perhaps the signal is back: the next missing piece tells
    onRegionChangeComplete?.(region);
  };
  const giveUp = () => {
    setIsImpossible(true);
    onImpossible?.();
    rest.onDrawn?.(); // nobody has to wait any longer
  };
  const grid = makeGrid(settledRegion, isImperial);

  return (
    <View style={[styles.map, style]} testID={testID}>
      <BareMap
        {...rest}
        initialRegion={initialRegion}
        onRegionChangeComplete={settle}
        onPictureMissing={() => setIsPictureMissing(true)}
        onImpossible={giveUp}
      >
        {grid && <FeatureLayers data={grid.data} layers={GRID_LAYERS} slot={GROUND_SLOT} />}
        {pictures.map((picture) => (
          <PictureLayer key={String(picture.bounds)} {...picture} />
        ))}
        {children}
        {showsUserLocation && <UserPositionDot onChange={onUserLocationChange} />}
      </BareMap>
      {isImpossible && !rest.isStatic && (
        <AppText accessibilityRole="alert" style={styles.impossible}>
          {t('errors.map.message')}
        </AppText>
      )}
      {grid && isBare && !isImpossible && !rest.isStatic && (
        <View style={styles.legend} pointerEvents="none">
          <View style={styles.square} />
          <AppText style={styles.legendText}>
            {grid.size} {t(`units.${grid.unit}`)}
          </AppText>
        </View>
      )}
      {!isBare && MAP_TILE_ATTRIBUTION !== '' && <AppText style={styles.attribution}>{MAP_TILE_ATTRIBUTION}</AppText>}
      {overlay}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: GROUND_COLOR },
  // Between the list of what the map would show and the buttons that float over it
  impossible: { position: 'absolute', left: 24, right: 24, bottom: 96, textAlign: 'center', color: COLOR_WHITE },
  legend: { position: 'absolute', left: 8, bottom: 8, flexDirection: 'row', alignItems: 'center', gap: 6 },
  square: { width: 12, height: 12, borderWidth: 1, borderColor: 'rgba(255,255,255,0.7)' },
  legendText: { fontSize: 12, color: COLOR_WHITE, textShadowColor: COLOR_BLACK_60, textShadowRadius: 2 },
  attribution: { position: 'absolute', left: 4, bottom: 2, fontSize: 9, color: COLOR_WHITE, pointerEvents: 'none' },
});
