import { StyleSheet, View } from 'react-native';
import { useAreaFormatter } from '@/core/currentFarm';
import type { DrawnGeometry } from '@/farm/fieldDrawing';
import { FieldMap } from '@/farm/fieldMap';
import { useFieldsBasedOnRoleQuery, useInitialMapRegion, type Field } from '@/farm/fields';
import { FieldCircle, FieldPolygon, OverlayBlock } from '@/map';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';

type FieldsWidgetProps = {
  field?: Field;
  outline?: DrawnGeometry;
  /** Square metres */
  area: number;
};

/** A small map with the one field that a form is about, among the others of the farm */
export function FieldsWidget({ field, outline, area }: FieldsWidgetProps) {
  const { fields } = useFieldsBasedOnRoleQuery();
  const formatArea = useAreaFormatter();
  return (
    <View style={styles.map}>
      <FieldMap
        fields={fields}
        {...useInitialMapRegion({ geometryInput: outline, fields: field && [field] })}
        secondaryFieldIds={fields.map(({ id }) => id).filter((id) => id !== field?.id)}
        canPressMonitoringNotes={false}
      >
        {outline?.polygon && <FieldPolygon coordinates={outline.polygon} />}
        {outline?.circle && <FieldCircle {...outline.circle} />}
      </FieldMap>
      <OverlayBlock style={styles.area}>
        <AppText style={styles.areaText}>{formatArea(area)}</AppText>
      </OverlayBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { height: 212, marginHorizontal: -16 },
  area: { right: 8, bottom: 8, borderRadius: 4, pointerEvents: 'none' },
  areaText: { fontSize: 14, color: COLOR_WHITE },
});
