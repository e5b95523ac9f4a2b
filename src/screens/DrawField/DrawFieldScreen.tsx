import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useIpBasedRegion } from '@/core/ipRegion';
import { usePrePromptControls } from '@/core/prompts';
import {
  MAP_ANIMATION_DURATION,
  PARCEL_TILE_ZOOM,
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
  isAnythingDrawn,
  type ExistingField,
} from '@/farm/fieldDrawing';
import { hasValidGeometry, isCircleField, useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import { MapView, type MapHandle } from '@/map';
import type { ScreenProps } from '@/ui/navigation';
import { DEFAULT_MAP_ZOOM } from '@/ui/constants';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { COLOR_WHITE } from '@/ui/theme';
import { useLeaveGuard } from '@/ui/useLeaveGuard';
import { RadiusControl } from './controls/RadiusControl';
import { ShapeControl } from './controls/ShapeControl';
import { getOfferedModes, isParcelRegistryOffered } from './logic';
import { MapOverlays } from './overlays/MapOverlays';
import { completeParams, type CompleteParams } from './params';
import { CircleField } from './shapes/CircleField';
import { OtherFields, SelectMultipleFields } from './shapes/FarmFields';
import { PlacedRing } from './shapes/PlacedRing';
import { ParcelShapes } from './shapes/ParcelShapes';
import { ShapeField } from './shapes/ShapeField';
import { useNextStep } from './useNextStep';
import { useParcels } from './useParcels';
import { useKeptDrawing } from './useKeptDrawing';
import { useSaveDrawing } from './useSaveDrawing';

const { Shape, Circle, Fields } = PolygonTypeEnum;

function useMapInitialRegion(mapRegion?: Region | null, field?: ExistingField): Region {
  const ipRegion = useIpBasedRegion();
  const { fields } = useFieldsBasedOnRoleQuery();
  const land = hasValidGeometry(field) ? [field] : fields;
  return mapRegion ?? (land.length > 0 ? getFieldsRegion(land) : ipRegion);
}

/** Draws the outline of a field on the map, or picks it there. */
export function DrawFieldScreen({ route }: Pick<ScreenProps<'DrawField' | 'EditFieldPolygon'>, 'route'>) {
  const params = completeParams(route.params);
  const { mapRegion, field, polygonType, showFieldsSelector } = params;
  const hasRegistry = isParcelRegistryOffered(useLocation().country, showFieldsSelector);
  const initialRegion = useMapInitialRegion(mapRegion, field);
  const { canUseLocation, showPrePromptWhenLocationIsNeeded } = usePrePromptControls();
  const mode = useDrawFieldStore((store) => store.polygonType);
  const zoomLevel = useDrawFieldStore((store) => store.zoomLevel);
  const drawing = useDrawFieldStore.getState();
  const { parcels, isLoading, retry, followMap } = useParcels(mode === SIG_PAC_SELECT_FIELD, mapRegion);
  const isSaving = useScreenRest();
  const { map, holdStill } = useCamera(Boolean(mapRegion || field));
  useLeaveGuard('drawingGuard', isAnythingDrawn);
  const takeUpDrawing = useKeptDrawing(params);

  useEffect(() => {
    if (polygonType) drawing.setPolygonType(polygonType);
    drawing.setMapCenter(initialRegion);
    return () => {
      drawing.resetStore();
      useShapeFieldStore.getState().resetStore();
      useCircleFieldStore.getState().resetStore();
    };
  }, []);
  useEffect(() => {
    if (hasRegistry) drawing.setPolygonType(SIG_PAC_SELECT_FIELD);
  }, [hasRegistry]);
  useEffect(() => showPrePromptWhenLocationIsNeeded(), [showPrePromptWhenLocationIsNeeded]);

  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <DrawFieldHeader {...params} isSaving={isSaving} />
      <View {...(isSaving && RESTING)} style={styles.form}>
        <View
          style={styles.map}
          onLayout={({ nativeEvent }) => drawing.setMapDimensions(nativeEvent.layout)}
          onStartShouldSetResponderCapture={holdStill}
        >
          <MapView
            ref={map}
            initialRegion={initialRegion}
            showsUserLocation={canUseLocation}
            onUserLocationChange={({
              nativeEvent: {
                coordinate: { latitude, longitude },
              },
            }) => drawing.setUserLocation({ latitude, longitude })}
            onMapReady={() => {
              startWith(params);
              void takeUpDrawing();
            }}
            onPress={drawing.setOnMapPressParams}
            onLongPress={drawing.setOnMapLongPressParams}
            // Parcels are many, and nothing in their mode depends on a map that still moves.
            onRegionChange={mode === SIG_PAC_SELECT_FIELD ? undefined : drawing.setMapCenter}
            onRegionChangeComplete={(region) => {
              drawing.setMapCenter(region);
              followMap(region);
            }}
            overlay={<MapOverlays modes={getOfferedModes(hasRegistry, params)} isLoading={isLoading} onRetry={retry} />}
          >
            {mode === SIG_PAC_SELECT_FIELD && zoomLevel >= PARCEL_TILE_ZOOM && <ParcelShapes parcels={parcels} />}
            {mode === Fields ? <SelectMultipleFields /> : <OtherFields currentFieldId={field?.id} />}
            {mode === Shape && <ShapeField />}
            {mode === Circle && <CircleField />}
            <PlacedRing />
          </MapView>
        </View>
        {mode === Shape && <ShapeControl />}
        {mode === Circle && <RadiusControl />}
      </View>
    </SafeScreenContainer>
  );
}

/** What is picked or drawn before the user does anything */
function startWith({ selectedFieldsIds = [], field }: CompleteParams) {
  const { setPolygonType, setSelectedFields, setExistingField } = useDrawFieldStore.getState();
  if (selectedFieldsIds.length > 0) {
    setPolygonType(Fields);
    selectedFieldsIds.forEach(setSelectedFields);
  } else if (hasValidGeometry(field)) {
    setExistingField(field);
    setPolygonType(isCircleField(field) ? Circle : Shape);
  }
}

/**
 * Moves the map where the drawing wants it, and first to the user if nobody said where to start. A position can take
 * its time: once a finger has been on the map, it stays where it is.
 */
function useCamera(hasStart: boolean) {
  const map = useRef<MapHandle>(null);
  const isTouched = useRef(false);
  const target = useDrawFieldStore((store) => store.animateMapTo);
  const firstLocation = useDrawFieldStore((store) => store.userFirstLocatedAt);
  useEffect(() => {
    if (!target) return;
    // The press that caused it has to end first.
    const timer = setTimeout(() => map.current?.animateCamera(target, MAP_ANIMATION_DURATION));
    return () => clearTimeout(timer);
  }, [target]);
  useEffect(() => {
    if (firstLocation && !hasStart && !isTouched.current)
      map.current?.animateCamera({ center: firstLocation, zoom: DEFAULT_MAP_ZOOM }, MAP_ANIMATION_DURATION);
  }, [firstLocation]);
  /** Told of each touch on its way down; it takes none for itself. */
  const holdStill = () => {
    isTouched.current = true;
    return false;
  };
  return { map, holdStill };
}

function DrawFieldHeader({ isSaving, ...params }: CompleteParams & { isSaving: boolean }) {
  const { t } = useIntl();
  const submit = useSaveDrawing(params);
  const nextStep = useNextStep();
  const { title, subTitle, field, isEditingMode } = params;
  return (
    <AppHeader
      isWide
      modal={Boolean(field)}
      title={title || t(field ? 'fields.editMap.title' : 'fields.register.draw.title')}
      subtitle={subTitle ?? (field ? undefined : t('fields.register.draw.outline'))}
      headerRight={
        <ActionButton busy={isSaving} greyBecause={submit ? undefined : nextStep} onPress={submit}>
          {t(isEditingMode ? 'labels.save' : 'labels.next')}
        </ActionButton>
      }
    />
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: COLOR_WHITE }, form: { flex: 1 }, map: { flex: 1 } });
