import { FieldLabels, getFieldLook, Shapes, type FieldState, type MapPressEvent } from '@/map';
import type { Field } from '../fields/types';
import { makeFieldLabels, type LabelOptions } from './labels';

type FieldPress = (field: Field, event: MapPressEvent) => void;

type FieldShapesProps = LabelOptions & {
  /** Drawn in this order */
  fields: readonly Field[];
  /** An outline that can't be chosen lets presses through to the map, unless it is `tappable` all the same. */
  getState?: (field: Field) => FieldState & { tappable?: boolean };
  /** Fields whose labels are drawn: all of them, unless told otherwise */
  labelledFields?: readonly Field[];
  onPolygonPress?: FieldPress;
  onLabelPress?: FieldPress;
  /** Both the outline and the label */
  onFieldPress?: FieldPress;
};

/** Outlines and labels of any number of fields in a `MapView` */
export function FieldShapes({
  fields,
  getState,
  labelledFields = fields,
  onFieldPress,
  onPolygonPress = onFieldPress,
  onLabelPress = onFieldPress,
  ...labelOptions
}: FieldShapesProps) {
  const shapes = fields.map((field) => {
    const { tappable, ...state } = getState?.(field) ?? {};
    return { id: field.id, rings: field.geometry, tappable: tappable ?? !state.unselectable, ...getFieldLook(state) };
  });
  // A pond or a wood in a field, where its name may stand, is pressed as the field itself, unless another one lies there.
  const holes = shapes.flatMap(({ id, rings, tappable }) =>
    rings.slice(1).map((ring, index) => ({ id: `${id} ${index}`, rings: [ring], tappable })),
  );
  const find = (press: FieldPress | undefined) =>
    press &&
    ((id: string, event: MapPressEvent) => {
      const field = fields.find((candidate) => candidate.id === id.split(' ')[0]);
      if (field) press(field, event);
    });
  return (
    <>
      <Shapes shapes={[...holes, ...shapes]} onPress={find(onPolygonPress)} />
      <FieldLabels labels={makeFieldLabels(labelledFields, labelOptions)} onPress={find(onLabelPress)} />
    </>
  );
}
