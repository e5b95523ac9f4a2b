import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useAreaFormatter } from '@/core/currentFarm';
import { FieldMap, useCameraOnRegion } from '@/farm/fieldMap';
import { useFieldsData } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { getFieldsRegion } from '@/lib/geometry';
import { OverlayBlock } from '@/map';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { BOTTOM_SHEET_PERCENT, HANDLE_HEIGHT_BOTTOM, type SheetPosition } from '../sheet/position';
import { getRegionAround } from './region';

type FieldDetailsMapProps = { field: Field; position: SheetPosition; onFieldPress: (field: Field) => void };

/** Keeps the field in the middle of what the sheet leaves of the map. */
function useRegion(field: Field, { index }: SheetPosition) {
  const [isOpen, setOpen] = useState(true);
  useAnimatedReaction(
    () => index.get() >= 0.5,
    (now, before) => {
      if (before !== null && now !== before) scheduleOnRN(setOpen, now);
    },
  );
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const bottom = isOpen ? height * BOTTOM_SHEET_PERCENT : HANDLE_HEIGHT_BOTTOM;
  return getRegionAround(getFieldsRegion([field]), { width, height, top, bottom });
}

/** The farm's fields, with one of them in the middle */
export function FieldDetailsMap({ field, position, onFieldPress }: FieldDetailsMapProps) {
  const formatArea = useAreaFormatter();
  const { fields } = useFieldsData();
  const region = useRegion(field, position);
  const [initialRegion] = useState(region);
  const map = useCameraOnRegion(region);
  return (
    <View style={styles.map}>
      <FieldMap
        ref={map}
        fields={fields}
        initialRegion={initialRegion}
        secondaryFieldIds={fields.flatMap(({ id }) => (id === field.id ? [] : id))}
        onFieldPress={onFieldPress}
        showFieldHazards
      />
      <OverlayBlock style={styles.area}>
        <AppText style={styles.areaText}>{formatArea(field.areaSize)}</AppText>
      </OverlayBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { position: 'absolute', inset: 0 },
  area: { position: 'absolute', right: 8, bottom: HANDLE_HEIGHT_BOTTOM + 8 },
  areaText: { fontSize: 14, color: COLOR_WHITE },
});
