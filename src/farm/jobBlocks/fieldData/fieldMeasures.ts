import { averageDistanceToApiFormat } from '@/farm/fields/editing/units';
import type { ProductUnitEnum } from '@/core/schema/enums';
import { type FieldMeasure, getMissingMeasures } from '@/farm/jobDraft/doseBasis';
import type { DraftField } from '@/farm/jobDraft/types';
import { inputToNumber } from '@/lib/numbers';

/** The texts of the inputs, by field and measure */
export type TypedMeasures = Record<string, Partial<Record<FieldMeasure, string>> | undefined>;
type MeasuresOfField = { id: string } & Partial<Record<FieldMeasure, number>>;

/** Plants are whole, and the rest is typed in centimetres or inches. */
const readMeasure = (measure: FieldMeasure, text: string | undefined, isImperial: boolean): number =>
  measure === 'numberOfPlants'
    ? inputToNumber(text, true)
    : averageDistanceToApiFormat(inputToNumber(text), isImperial);

/** What was typed of each field, as the server takes it. Undefined as long as something is missing. */
export function readMeasures(
  fields: readonly DraftField[],
  unit: ProductUnitEnum | null,
  typed: TypedMeasures,
  isImperial: boolean,
): MeasuresOfField[] | undefined {
  const read = fields.map((field) => {
    const missing = getMissingMeasures(field, unit);
    const entries = missing.map((measure) => [measure, readMeasure(measure, typed[field.id]?.[measure], isImperial)]);
    return { id: field.id, ...(Object.fromEntries(entries) as Partial<Record<FieldMeasure, number>>) };
  });
  const isComplete = read.every(({ id: _id, ...measures }) => Object.values(measures).every((value) => value > 0));
  return isComplete && read.length > 0 ? read : undefined;
}
