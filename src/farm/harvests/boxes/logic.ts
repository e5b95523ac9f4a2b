import type * as Api from '@/core/graphql/api';
import { inputToNumber } from '@/lib/numbers';
import { UNIT_KILOGRAMS, UNIT_POUNDS } from '@/lib/units';

/** Both as they were typed */
export type BoxDraft = { name: string; size: string };

export const getBoxSizeUnits = (isImperialUnitSystem: boolean) => (isImperialUnitSystem ? UNIT_POUNDS : UNIT_KILOGRAMS);

/** What will be sent; null as long as it has no name or holds nothing. */
export function makeBoxInput(draft: BoxDraft, unit: string): Api.BoxInput | null {
  const name = draft.name.trim();
  const size = inputToNumber(draft.size);
  return name && size > 0 ? { name, size, unit } : null;
}
