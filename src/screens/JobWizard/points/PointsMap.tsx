import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { explainMissingPosition, usePrePromptControls } from '@/core/prompts';
import { FieldMap, isCoordsValid } from '@/farm/fieldMap';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { getJobPointKey, makeJobPointInput, makePlaceInput } from '@/farm/jobs/points/inputs';
import { JobPointMarker } from '@/farm/jobs/points/JobPointMarker';
import { useIntl } from '@/i18n';
import { calculateDistance, type Coords, getFieldCenter, getJobPointsRegion } from '@/lib/geometry';
import type { MapHandle, UserPositionEvent } from '@/map';
import { DEFAULT_MAP_ZOOM } from '@/ui/constants';
import { AddButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { BASE_HEADER_HEIGHT } from '@/ui/headers/constants';
import { AddLocationIcon, GpsIcon } from '@/ui/icons';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { COLOR_BLACK_87, COLOR_WHITE, elevation } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useIsLow } from '@/ui/windowSize';
import { ConfigureJobPointModal } from './ConfigureJobPointModal';
import type { MarkedPoint, Place, PointInput } from './logic';

type PointsMapProps = {
  title: string;
  subtitle?: string;
  headerRight?: ReactNode;
  points: readonly MarkedPoint[];
  /** False while those that are saved are still being read */
  isKnown?: boolean;
  /** The three of them are missing where the places are not the user's to choose. */
  onAdd?: (input: PointInput) => void;
  onMove?: (point: MarkedPoint, place: Place) => void;
  onRemove?: (point: MarkedPoint) => Promise<unknown>;
  onEdit?: (point: MarkedPoint) => void;
  /** Under the map */
  children?: ReactNode;
};

/** The map with the places of a job. What is under the cross is marked. */
export function PointsMap({
  title,
  subtitle,
  headerRight,
  points,
  isKnown = true,
  onAdd,
  onMove,
  onRemove,
  onEdit,
  children,
}: PointsMapProps) {
  const { t } = useIntl();
  const { data, fields, error, refetch } = useFieldsBasedOnRoleQuery();
  const { canUseLocation, showPrePromptWhenLocationIsNeeded } = usePrePromptControls();
  useEffect(() => showPrePromptWhenLocationIsNeeded(), [showPrePromptWhenLocationIsNeeded]);
  const { findMe, ...camera } = useCamera(fields, points, isKnown);
  const center = useRef<Coords>(null);
  const followCenter = ({ latitude, longitude }: Coords) => {
    center.current = { latitude, longitude };
  };
  const [selectedId, select] = useState<string>();
  const selected = points.find(({ id }) => id === selectedId);
  const unselect = () => select(undefined);
  const { save, saving: isDeleting } = useSave();
  const isSaving = useScreenRest();
  const isLow = useIsLow();

  const header = <AppHeader isWide title={title} subtitle={subtitle} headerRight={headerRight} />;
  // The map opens on the fields, and a place belongs to the field that it lies in.
  if (!data)
    return (
      <SafeScreenContainer top={false}>
        {header}
        <ScreenLoader title={t('fields.loadingText')} error={error} onRetry={refetch} />
      </SafeScreenContainer>
    );
  return (
    <SafeScreenContainer top={false} bottom={false}>
      {header}
      <View {...(isSaving && RESTING)} style={styles.screen}>
        <FieldMap
          {...camera}
          fields={fields}
          showsUserLocation={canUseLocation}
          showMonitoringNotes={false}
          mapPadding={MAP_PADDING}
          onRegionChange={followCenter}
          onRegionChangeComplete={followCenter}
        >
          {points.map((point) => (
            <JobPointMarker
              key={getJobPointKey(point, point === selected)}
              point={point}
              isLifted={point === selected}
              isUnsent={point.isUnsent}
              draggable={Boolean(onMove) && !point.isUnsent}
              onPress={() => select(point.id)}
              onDragEnd={({ coordinate }) => onMove?.(point, makePlaceInput(coordinate, fields))}
            />
          ))}
        </FieldMap>
        {onAdd && (
          <CenterView style={styles.cross}>
            <AddLocationIcon />
          </CenterView>
        )}
        <SafeScreenContainer top={false} pointerEvents="box-none" style={styles.controls}>
          <View pointerEvents="box-none" style={[styles.buttons, isLow && styles.besideCross]}>
            {onAdd && (
              <AddButton
                hitSlop={hitSlop(8)}
                onPress={() => center.current && onAdd(makeJobPointInput(center.current, fields))}
                style={styles.add}
              >
                {t('jobs.configureMultiLocation.addButton')}
              </AddButton>
            )}
            <Touchable onPress={findMe} accessibilityLabel={t('labels.location')} style={styles.findMe}>
              <GpsIcon color={COLOR_BLACK_87} />
            </Touchable>
          </View>
          {children}
        </SafeScreenContainer>
      </View>
      <ConfigureJobPointModal
        visible={Boolean(selected)}
        onRequestClose={unselect}
        isDeleting={isDeleting}
        onDelete={
          selected && onRemove && (() => save(() => onRemove(selected), 'errors.deleteJobPoint.message', unselect))
        }
        onEdit={
          selected && onEdit && !selected.isUnsent
            ? () => {
                onEdit(selected);
                unselect();
              }
            : undefined
        }
      />
    </SafeScreenContainer>
  );
}

/** From farther away, at home perhaps, one looks at the land. */
const NEAR_KM = 5;

/**
 * Starts at the places that are marked already. Else it goes to the user as soon as it is known where he is, unless a
 * finger has moved the map by then, or he is nowhere near his fields; later when he asks.
 */
function useCamera(fields: readonly Field[], points: readonly MarkedPoint[], isKnown: boolean) {
  const ref = useRef<MapHandle>(null);
  const user = useRef<Coords>(null);
  const isTouched = useRef(false);
  const region = points.length > 0 ? getJobPointsRegion(points) : undefined;
  const wasKnown = useRef(isKnown);
  useEffect(() => {
    if (!wasKnown.current && region && !isTouched.current) ref.current?.animateToRegion(region);
    wasKnown.current = isKnown;
  }, [isKnown]);
  return {
    ref,
    ...(region && { initialRegion: region }),
    onPanDrag: () => {
      isTouched.current = true;
    },
    onUserLocationChange({ nativeEvent: { coordinate } }: UserPositionEvent) {
      if (!isCoordsValid(coordinate)) return;
      const isNear =
        !fields.length || fields.some((field) => calculateDistance(getFieldCenter(field), coordinate) < NEAR_KM);
      if (!user.current && !isTouched.current && isNear && !region)
        ref.current?.animateCamera({ center: coordinate, zoom: DEFAULT_MAP_ZOOM });
      user.current = coordinate;
    },
    findMe: () => (user.current ? ref.current?.animateCamera({ center: user.current }) : void explainMissingPosition()),
  };
}

/** Leaves room for the buttons: the cross stands in the middle of the rest. */
const MAP_PADDING = { bottom: BASE_HEADER_HEIGHT };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cross: { position: 'absolute', top: -BASE_HEADER_HEIGHT, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  controls: { position: 'absolute', right: 0, bottom: 0, left: 0, flex: 0 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 56, margin: 16 },
  besideCross: { justifyContent: 'flex-start' },
  add: { minHeight: 44, marginRight: 0, borderRadius: 22, backgroundColor: COLOR_WHITE, ...elevation(3) },
  findMe: {
    position: 'absolute',
    right: 0,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: COLOR_WHITE,
    ...elevation(3),
  },
});
