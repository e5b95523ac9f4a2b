import type * as Api from '@/core/graphql/api';
import { HarvestUnitEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { inputToNumber, separateNumber } from '@/lib/numbers';
import { UNIT_KILOGRAMS, UNIT_POUNDS } from '@/lib/units';
import { isComplete } from '@/ui/forms/record/form';

const { Kilogram, Pound } = HarvestUnitEnum;

type NamedBox = Pick<Api.BoxFragment, 'name' | 'varietyCategory'>;

/** A box without a name is called after its crop. */
export const getBoxName = ({ name, varietyCategory }: NamedBox): string => name || varietyCategory?.localizedName || '';

/** By the codes of their characters: capitals come first, wherever the phone is. */
export function sortHarvestBoxes(a: NamedBox, b: NamedBox): number {
  const [first, second] = [getBoxName(a), getBoxName(b)];
  return Number(first > second) - Number(first < second);
}

/** Boxes and harvests name the same two units differently. */
const toHarvestUnit = (boxUnit: string): HarvestUnitEnum => (boxUnit === UNIT_POUNDS ? Pound : Kilogram);
export const toBoxUnit = (unit: HarvestUnitEnum | null | undefined) => (unit === Pound ? UNIT_POUNDS : UNIT_KILOGRAMS);

/** What one box holds, as a harvest keeps it: boxes of the farm may be renamed, resized or deleted afterwards. */
export type HarvestBox = { name: string; size: number; unit: HarvestUnitEnum };

export const toHarvestBox = (box: Api.BoxFragment): HarvestBox => ({
  name: getBoxName(box),
  size: box.size,
  unit: toHarvestUnit(box.unit),
});

/** "Crate (12 kg)", or "12 kg" for one without a name */
export function writeBox({ name, size, unit }: HarvestBox, t: Translate): string {
  const content = `${separateNumber(size)} ${t(unit === Pound ? 'units.lbs' : 'units.kg')}`;
  return name ? `${name} (${content})` : content;
}

/** Both as they were typed */
export type BoxDraft = { name: string; size: string };

export const getBoxSizeUnits = (isImperialUnitSystem: boolean) => (isImperialUnitSystem ? UNIT_POUNDS : UNIT_KILOGRAMS);

export const findMissing = ({ name, size }: BoxDraft) => ({
  name: !name.trim(),
  size: !(inputToNumber(size) > 0),
});

/** What will be sent; null as long as something is missing. */
export const makeBoxInput = (draft: BoxDraft, unit: string): Api.BoxInput | null =>
  isComplete(findMissing(draft)) ? { name: draft.name.trim(), size: inputToNumber(draft.size), unit } : null;
