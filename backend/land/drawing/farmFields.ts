import { readOutline } from '../../geometry';
import type { CoordinateInput, FieldInput } from '../../schema/types';
import { toPlace } from '../../seed/land';
import type { Crop, Thing } from './scene';

const cropOf = ([{ categoryId }]: FieldInput['varieties']): Crop => {
  const [, crop] = categoryId.split('-');
  return crop === 'other' ? 'fallow' : (crop as Crop);
};

/** The fields of a farm as they lie in the land. */
export const drawFields = (fields: FieldInput[], corner: CoordinateInput): Thing[] =>
  fields.map(({ fieldType, geometryInput, varieties }) => ({
    kind: 'parcel',
    rings: readOutline(geometryInput).geometry.map((ring) => ring.map((point) => toPlace(point, corner))),
    crop: fieldType === 'GREEN_HOUSE' ? 'greenhouse' : cropOf(varieties),
  }));
