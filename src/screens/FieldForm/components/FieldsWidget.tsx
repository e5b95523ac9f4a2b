import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ReactNode } from 'react';
import { useAreaFormatter } from '@/core/currentFarm';
import type { DrawnGeometry } from '@/farm/fieldDrawing';
import { getOutlineArea } from '@/farm/fieldForm';
import { FieldMap } from '@/farm/fieldMap';
import { hasValidGeometry, useFieldsBasedOnRoleQuery, type Field } from '@/farm/fields';
import { getCircleRegion, getFieldsRegion, getPolygonsRegion } from '@/lib/geometry';
import { FieldCircle, FieldPolygon, OverlayBlock } from '@/map';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';

type FieldsWidgetProps = Partial<DrawnGeometry> & {
  field?: Field;
  /** More to lay on the map */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const getRegion = ({ field, polygon, circle }: FieldsWidgetProps) => {
  if (polygon) return getPolygonsRegion([polygon]);
  if (circle) return getCircleRegion(circle);
  return hasValidGeometry(field) ? getFieldsRegion([field]) : null;
};

/** A small map with the one field that a form is about, among the others of the farm */
export function FieldsWidget(props: FieldsWidgetProps) {
  const { field, polygon = null, circle = null, children, style } = props;
  const { fields } = useFieldsBasedOnRoleQuery();
  const formatArea = useAreaFormatter();
  const region = getRegion(props);
  if (!region) return null;
  return (
    <View style={style}>
      <FieldMap
        fields={fields}
        initialRegion={region}
        secondaryFieldIds={fields.map(({ id }) => id).filter((id) => id !== field?.id)}
        canPressMonitoringNotes={false}
      >
        {polygon && <FieldPolygon coordinates={polygon} />}
        {circle && <FieldCircle {...circle} />}
        {children}
      </FieldMap>
      <OverlayBlock style={styles.area}>
        <AppText style={styles.areaText}>{formatArea(field?.areaSize ?? getOutlineArea({ polygon, circle }))}</AppText>
      </OverlayBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { right: 8, bottom: 8, borderRadius: 4, pointerEvents: 'none' },
  areaText: { fontSize: 14, color: COLOR_WHITE },
});
