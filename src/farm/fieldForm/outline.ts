import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { coordsToPoint, getCircleArea } from '@/lib/geometry';
import { getRingArea, type DrawnGeometry } from '../fieldDrawing/geometry';
import type { Field } from '../fields/types';

/** What was drawn for a new field, or picked */
export type Outline = DrawnGeometry & {
  /** The name of a parcel from the Spanish registry: the field's registration number */
  sigPacFieldId?: string | null;
  spanishSpec?: Api.FieldSpanishSpecInput | null;
  /** Of the field that comes of this drawing, however often one goes back and forth between its steps */
  recordKey?: RecordKey;
};

/** The drawing screen hands this on, and each step that creates the field does so to the next. */
export type NewFieldParams = Outline & {
  /** Gets the new field and decides where to go. Without it, the app goes back to its tabs. */
  onDone?: (field: Field) => void;
};

/** Square metres. The registry knows how large its parcels are. */
export const getOutlineArea = ({ polygon, circle, spanishSpec }: Outline): number =>
  spanishSpec?.surfaceArea || (circle ? getCircleArea(circle.radius) : getRingArea(polygon));

export const makeGeometryInput = ({ polygon, circle }: DrawnGeometry): Api.GeometryInput => ({
  polygon: polygon && [polygon.map(coordsToPoint)],
  circle: circle && { center: coordsToPoint(circle.center), radius: circle.radius },
});
