import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import {
  getPointsRegion,
  getPolygonArea,
  pointToCoords,
  pointToPosition,
  type Coords,
  type Point,
} from '@/lib/geometry';
import { FieldLabels, getFieldLook, Marker, Shapes, type FieldState } from '@/map';
import { ValveIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK, COLOR_WHITE } from '@/ui/theme';
import type { IrrigationZone } from './data';

/** A valve from above */
export const ValveMark = () => (
  <CenterView style={styles.valve}>
    <ValveIcon />
  </CenterView>
);

/** In the middle of an area, or halfway up from there where the valve stands: a pivot turns around it. */
function getLabelPlace(ring: readonly Point[], valve: Point | null | undefined): Coords {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = getPointsRegion(ring);
  const isCovered =
    valve && Math.abs(valve.y - latitude) < latitudeDelta / 8 && Math.abs(valve.x - longitude) < longitudeDelta / 4;
  return { longitude, latitude: isCovered ? latitude + latitudeDelta / 5 : latitude };
}

/** The largest lie below: else nobody could press a small one inside a pivot. */
const getAreas = (zones: readonly IrrigationZone[]) =>
  zones
    .flatMap((zone) =>
      zone.geometries.map(({ geometry }, index) => ({
        id: `${zone.id}/${index}`,
        zone,
        rings: geometry,
        size: getPolygonArea(geometry[0].map(pointToPosition)),
      })),
    )
    .sort((a, b) => b.size - a.size);

/** Above the fields, like all that stands on them */
const VALVE_Z_INDEX = 10;

type IrrigationZonePolygonsProps = {
  zones: readonly IrrigationZone[];
  getState?: (zone: IrrigationZone) => FieldState;
  /** On an outline, a name or a valve */
  onPress?: (zone: IrrigationZone) => void;
  showZoneLabel?: boolean;
  hideValve?: boolean;
};

/** Any number of irrigation zones in a `FieldMap`, each with its areas and its valve */
export function IrrigationZonePolygons({
  zones,
  getState,
  onPress,
  showZoneLabel = false,
  hideValve = false,
}: IrrigationZonePolygonsProps) {
  // Kept by hand: the compiler would measure them again with each press that colours one.
  const areas = useMemo(() => getAreas(zones), [zones]);
  const press =
    onPress &&
    ((areaId: string) => {
      const area = areas.find(({ id }) => id === areaId);
      if (area) onPress(area.zone);
    });
  return (
    <>
      <Shapes
        shapes={areas.map(({ id, zone, rings }) => ({
          id,
          rings,
          tappable: !!press,
          ...getFieldLook(getState?.(zone) ?? {}),
        }))}
        onPress={press}
      />
      {!hideValve &&
        zones.map(
          (zone) =>
            zone.valve?.position && (
              <Marker
                key={zone.id}
                coordinate={pointToCoords(zone.valve.position)}
                zIndex={VALVE_Z_INDEX}
                onPress={onPress && (() => onPress(zone))}
              >
                <ValveMark />
              </Marker>
            ),
        )}
      {showZoneLabel && <ZoneNames zones={zones} onPress={onPress} hideValve={hideValve} />}
    </>
  );
}

/**
 * One name a zone. They are a component of their own, so that a press that only colours an outline leaves them alone: the
 * map takes longer to find places for names than for all the rest.
 */
function ZoneNames({
  zones,
  onPress,
  hideValve,
}: Pick<IrrigationZonePolygonsProps, 'zones' | 'onPress' | 'hideValve'>) {
  const labels = zones.flatMap(({ id, name, valve, geometries: [area] }) =>
    area
      ? { id, title: name, coordinate: getLabelPlace(area.geometry[0], hideValve ? undefined : valve?.position) }
      : [],
  );
  const press = onPress && ((id: string) => onPress(zones.find((zone) => zone.id === id)!));
  return <FieldLabels labels={labels} onPress={press} />;
}

const styles = StyleSheet.create({
  valve: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK,
    backgroundColor: COLOR_WHITE,
  },
});
