import type * as Api from '@/core/graphql/api';
import type { DrawnGeometry } from '../fieldDrawing/geometry';
import { getGeometryInputFromField } from '../fields/geometry';
import type { Field } from '../fields/types';
import { coordsToPoint } from '@/lib/geometry';

type Zone = Api.IrrigationZoneFragment;

/** What can be changed of a zone. Its outline is drawn, or made of fields. */
export type ZoneChanges = Partial<Pick<Zone, 'name' | 'type' | 'valve' | 'waterSource'>> & {
  geometryInputs?: Api.GeometryInput[];
};

/** The zone as it is sent back */
export const makeZoneInput = (
  { name, type, valve, waterSource, geometries }: Zone,
  geometryInputs: Api.GeometryInput[] = geometries.map(getGeometryInputFromField),
): Api.IrrigationZoneInput => ({ name, type, valveId: valve?.id ?? null, waterSource, geometryInputs });

/** Where a new zone lies: one drawn outline, or the fields that were picked */
export type Boundary = { geometryInput?: DrawnGeometry; selectedFieldsIds?: readonly string[] };

export const makeDrawnInput = ({ polygon, circle }: DrawnGeometry): Api.GeometryInput => ({
  ...(polygon && { polygon: [polygon.map(coordsToPoint)] }),
  ...(circle && { circle: { center: coordsToPoint(circle.center), radius: circle.radius } }),
});

/** In the order in which they were picked; what is gone from the farm is left out. */
export const pickFields = (ids: readonly string[] | undefined, fields: readonly Field[]): Field[] =>
  (ids ?? []).flatMap((id) => fields.find((field) => field.id === id) ?? []);

/** Nothing while there is no outline: a zone without one would water nothing. */
export function makeBoundaryInput(
  { geometryInput, selectedFieldsIds }: Boundary,
  fields: readonly Field[],
): Api.GeometryInput[] | undefined {
  const picked = pickFields(selectedFieldsIds, fields);
  if (picked.length > 0) return picked.map(getGeometryInputFromField);
  return geometryInput?.polygon || geometryInput?.circle ? [makeDrawnInput(geometryInput)] : undefined;
}
