import type * as Api from '@/core/graphql/api';
import { coordsToPoint, getCircleArea } from '@/lib/geometry';
import { getRingArea, type DrawnGeometry } from '../fieldDrawing/geometry';

/** What was drawn for a new field, or picked */
export type Outline = DrawnGeometry & {
  /** Of a parcel from the Spanish registry */
  sigPacFieldId?: string | null;
  spanishSpec?: Api.FieldSpanishSpecInput | null;
};

/** Square metres */
export const getOutlineArea = ({ polygon, circle }: DrawnGeometry): number =>
  circle ? getCircleArea(circle.radius) : getRingArea(polygon);

export const makeGeometryInput = ({ polygon, circle }: DrawnGeometry): Api.GeometryInput => ({
  polygon: polygon && [polygon.map(coordsToPoint)],
  circle: circle && { center: coordsToPoint(circle.center), radius: circle.radius },
});
