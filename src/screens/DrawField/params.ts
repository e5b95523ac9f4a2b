import type { DrawingMode, DrawnGeometry, ExistingField } from '@/farm/fieldDrawing';
import type { Field } from '@/farm/fields';
import type { Region } from '@/lib/geometry';

/** Whoever opens the screen reports the failures of his own savers: they end in every case. */
export type DrawFieldParams = {
  /** Where to start. Those who name this, if only as null, have to ask for the fields selector. */
  mapRegion?: Region | null;
  showFieldsSelector?: boolean;
  title?: string | null;
  subTitle?: string | null;
  polygonType?: DrawingMode;
  /** Drawn anew */
  field?: ExistingField;
  /** Picked from the start */
  selectedFieldsIds?: readonly string[];
  /** Takes the outline; without it, the steps that create a field follow. */
  onGeometrySave?: (geometry: DrawnGeometry) => Promise<unknown>;
  /** Takes the picked fields, in the order of picking. */
  onFieldsSave?: (fieldIds: readonly string[]) => Promise<unknown>;
  /** Called by those steps, with the field that came of it. */
  onDone?: (field: Field) => void;
};

export const completeParams = (params: DrawFieldParams = {}) => ({
  ...params,
  showFieldsSelector: 'mapRegion' in params ? (params.showFieldsSelector ?? false) : true,
  isEditingMode: Boolean(params.field) || Boolean(params.selectedFieldsIds?.length),
});
export type CompleteParams = ReturnType<typeof completeParams>;
