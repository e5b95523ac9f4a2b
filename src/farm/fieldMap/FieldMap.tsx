import { use, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIpBasedRegion } from '@/core/ipRegion';
import { type Coords, getFieldsRegion, type Region } from '@/lib/geometry';
import { emptyArr } from '@/lib/values';
import { MapView, type MapHandle, type MapPressEvent, type MapViewProps } from '@/map';
import { showAlert } from '@/platform/alert';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { Spinner } from '@/ui/feedback/Spinner';
import { COLOR_BLACK, COLOR_WHITE_60 } from '@/ui/theme';
import { getFieldMapTitles } from '../fields/crops';
import { isFieldHazardous } from '../fields/hazards';
import type { Field } from '../fields/types';
import { makeStepAside } from './stepAside';
import { FieldButtons } from './FieldButtons';
import { FieldShapes } from './FieldShapes';
import { getLabelCenter } from './labels';
import { MonitoringMarkers, WeatherStationMarkers, type WeatherStationPlace } from './markers';
import { UnseenFieldsContext } from './unseenFields';
import { useShownRegion } from './useShownRegion';

export type FieldMapProps = MapViewProps & {
  /** In drawing order. Irrigation zones may stand among them. */
  fields: readonly Field[];
  /** A press on a field's outline or label */
  onFieldPress?: (field: Field) => void;
  onPolygonPress?: (event: MapPressEvent) => void;
  /** The event has the label's own coordinate: the middle of the field. */
  onLabelPress?: (event: MapPressEvent) => void;
  /** Marks fields with something new to see */
  showFieldBadges?: boolean;
  /** Marks fields that may not be entered or harvested yet */
  showFieldHazards?: boolean;
  showFieldLabels?: boolean;
  /** A pin may stand in the middle of any field: names leave it free. */
  hasPin?: boolean;
  hideUnselectableFieldNames?: boolean;
  secondaryFieldIds?: readonly string[];
  unselectableFieldIds?: readonly string[];
  /** Why they are: a press on one of them says so. */
  getGreyReason?: (field: Field) => string | undefined;
  /** Stands on the label in place of the crops */
  getFieldWarning?: (field: Field) => string | null | undefined;
  /** Lays a veil over the map */
  loadingTracks?: boolean;
  /** Marks the places of counts and traps */
  showMonitoringNotes?: boolean;
  canPressMonitoringNotes?: boolean;
  /** In place of opening them */
  onMonitoringNotePress?: (place: Coords) => void;
  weatherStationMarkers?: readonly WeatherStationPlace[];
  ref?: Ref<MapHandle>;
  children?: ReactNode;
};

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_WHITE_60,
  },
});
const veil = (
  <View style={styles.veil}>
    <Spinner color={COLOR_BLACK} />
  </View>
);

/** Only irrigation zones have a place for how much of a field they water; before the server has reckoned it, it is null. */
const isIrrigationZone = (field: object) => 'fieldCoverage' in field;

/** The fields of a farm on the map: every screen that shows them has this one. */
export function FieldMap({
  fields,
  onFieldPress,
  onPolygonPress,
  onLabelPress,
  showFieldBadges = false,
  showFieldHazards = false,
  showFieldLabels = true,
  hasPin = false,
  hideUnselectableFieldNames = false,
  secondaryFieldIds,
  unselectableFieldIds = emptyArr,
  getGreyReason,
  getFieldWarning,
  loadingTracks = false,
  showMonitoringNotes = true,
  canPressMonitoringNotes = true,
  onMonitoringNotePress,
  weatherStationMarkers,
  onRegionChangeComplete,
  children,
  ...mapProps
}: FieldMapProps) {
  const ipRegion = useIpBasedRegion();
  const unseenIds = use(UnseenFieldsContext);
  const { region, width, zoom, followRegion } = useShownRegion(fields);
  // One by one: news about one list must not draw the others again.
  const secondary = new Set(secondaryFieldIds ?? emptyArr);
  const unselectable = new Set(unselectableFieldIds);
  const unseen = new Set(unseenIds);
  const isNamed = ({ id }: Field) => showFieldLabels && !(hideUnselectableFieldNames && unselectable.has(id));

  const [isMapImpossible, setIsMapImpossible] = useState(false);
  const today = useCurrentDay();
  // Reckoned when the fields or the day change, not whenever the map has moved
  const hazardous = showFieldHazards ? fields.filter((field) => isFieldHazardous(field, today)) : emptyArr;
  const hazardousIds = new Set(hazardous.map(({ id }) => id));
  const signs = hazardous.map(getLabelCenter);
  const stepAside = region && signs.length > 0 ? makeStepAside(signs, region, width) : undefined;

  const press = (pressPart: ((event: MapPressEvent) => void) | undefined) =>
    pressPart || onFieldPress
      ? (field: Field, event: MapPressEvent) => {
          const reason = getGreyReason?.(field);
          if (reason) return showAlert(reason);
          pressPart?.(event);
          onFieldPress?.(field);
        }
      : undefined;
  const settle = (next: Region) => {
    followRegion(next);
    onRegionChangeComplete?.(next);
  };
  return (
    <MapView
      initialRegion={fields.length > 0 ? getFieldsRegion(fields) : ipRegion}
      {...mapProps}
      overlay={
        <>
          {onFieldPress && fields.length > 0 && (
            <FieldButtons
              fields={fields}
              onPress={onFieldPress}
              isDisabled={({ id }) => unselectable.has(id)}
              getGreyReason={getGreyReason}
              isSelected={secondaryFieldIds && (({ id }) => !secondary.has(id))}
              getWarning={getFieldWarning}
              isPinned={isMapImpossible}
            />
          )}
          {loadingTracks && veil}
        </>
      }
      onRegionChangeComplete={settle}
      onImpossible={() => setIsMapImpossible(true)}
    >
      <FieldShapes
        fields={fields}
        labelledFields={fields.filter(isNamed)}
        getState={(field) => ({
          secondary: secondary.has(field.id),
          unselectable: unselectable.has(field.id),
          contrasted: isIrrigationZone(field),
          tappable: getGreyReason && true,
        })}
        region={region}
        zoom={zoom}
        isHazardous={({ id }) => hazardousIds.has(id)}
        isPicked={secondaryFieldIds && (({ id }) => !secondary.has(id))}
        isUnseen={showFieldBadges ? ({ id }) => unseen.has(id) : undefined}
        getWarning={getFieldWarning}
        areUnderPin={hasPin}
        onPolygonPress={press(onPolygonPress)}
        onLabelPress={press(onLabelPress)}
      />
      {showMonitoringNotes && (
        <MonitoringMarkers
          fields={fields}
          isNamed={(field) => getFieldMapTitles(field, zoom).title !== ''}
          canPress={canPressMonitoringNotes}
          onPress={onMonitoringNotePress}
          onFieldPress={press(onPolygonPress)}
          stepAside={stepAside}
        />
      )}
      {weatherStationMarkers && <WeatherStationMarkers stations={weatherStationMarkers} stepAside={stepAside} />}
      {children}
    </MapView>
  );
}
