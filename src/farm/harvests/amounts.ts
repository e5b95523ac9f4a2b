import { HarvestCountingUnitEnum, HarvestUnitEnum } from '@/core/schema/enums';
import { separateNumber } from '@/lib/numbers';
import type { Box } from './boxes/data';
import { type HarvestBox, sortHarvestBoxes, toBoxUnit, toHarvestBox } from './boxes/logic';

const { Boxes, Pieces, Weight } = HarvestCountingUnitEnum;
const { Kilogram, Pound } = HarvestUnitEnum;

export const getCountingMode = (countingUnit: HarvestCountingUnitEnum | null | undefined) => ({
  countInBoxes: countingUnit === Boxes,
  countInPieces: countingUnit === Pieces,
  countInWeight: countingUnit === Weight,
});

/** What a farm weighs its harvest in */
export const getHarvestUnits = (isImperialUnitSystem: boolean): HarvestUnitEnum =>
  isImperialUnitSystem ? Pound : Kilogram;

type Nullable<Data> = { [Name in keyof Data]?: Data[Name] | null };
export type Counted = {
  countingUnit?: HarvestCountingUnitEnum | null;
  varietyCategory?: { id: string } | null;
  boxData?: Nullable<HarvestBox & { count: number }> | null;
  pieceData?: { count?: number | null } | null;
  weightData?: { weight?: number | null; unit?: HarvestUnitEnum | null } | null;
};

/** The box of a harvest. Where it tells no size, size and unit are those of its crop's first box. */
export function getHarvestBox({ boxData, varietyCategory }: Counted, boxes: readonly Box[] = []): HarvestBox {
  const { name, size, unit } = boxData ?? {};
  if (size) return { name: name ?? '', size, unit: unit ?? Kilogram };
  const ofCrop = [...boxes].sort(sortHarvestBoxes).find((box) => box.varietyCategory?.id === varietyCategory?.id);
  const box = varietyCategory && ofCrop ? toHarvestBox(ofCrop) : undefined;
  return { name: name || (box?.name ?? ''), size: box?.size ?? 0, unit: box?.unit ?? unit ?? Kilogram };
}

/** What was harvested, in the unit in which it was weighed: a number, and the name of the unit. Pieces have none. */
export function getHarvestAmount(harvest: Counted, boxes?: readonly Box[]): { amount: string; unit?: string } {
  const { countInBoxes, countInPieces } = getCountingMode(harvest.countingUnit);
  if (countInPieces) return { amount: String(harvest.pieceData?.count ?? 0) };
  if (!countInBoxes)
    return {
      amount: separateNumber(harvest.weightData?.weight ?? 0),
      unit: toBoxUnit(harvest.weightData?.unit),
    };
  const { size, unit } = getHarvestBox(harvest, boxes);
  return { amount: separateNumber((harvest.boxData?.count ?? 0) * size), unit: toBoxUnit(unit) };
}
