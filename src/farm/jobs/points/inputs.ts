import type * as Api from '@/core/graphql/api';
import { type Coords, coordsToPoint, getFieldByCoords, makePointInput, type Rings } from '@/lib/geometry';

/** A place of a job, as the server has it */
export type JobPoint = Api.MultiLocationJobPointFragment;

type Field = { id: string; geometry: Rings };

/** Where a point lies, and in which field. A point outside of all fields has none. */
export function makePlaceInput(coords: Coords, fields: readonly Field[]) {
  return { point: coordsToPoint(coords), fieldId: getFieldByCoords(coords, fields)?.id };
}

/** A new point */
export const makeJobPointInput = (coords: Coords, fields: readonly Field[]): Api.MultiLocationJobPointInput => ({
  completed: false,
  ...makePlaceInput(coords, fields),
});

export const convertToJobPointInput = ({
  point,
  completed,
  field,
  comment,
}: Pick<JobPoint, 'point' | 'completed' | 'field' | 'comment'>): Api.MultiLocationJobPointInput => ({
  point: makePointInput(point),
  completed,
  ...(field && { fieldId: field.id }),
  comment,
});

/** Another one whenever the point is to be drawn anew: phones keep a marker's picture, and where it was dropped. */
export const getJobPointKey = (
  { id, point, completed }: Pick<JobPoint, 'id' | 'point' | 'completed'>,
  selected = false,
) => [id, point.x, point.y, completed, selected].join('-');
