import { BatchAllocationEnum, HarvestCountingUnitEnum } from '@/core/schema/enums';
import type { HarvestBatch } from '../storage/data';

const { Boxes, Pieces, Weight } = HarvestCountingUnitEnum;
const ALL_UNITS: HarvestCountingUnitEnum[] = [Boxes, Weight, Pieces];

type Totals = Pick<HarvestBatch, 'totalVolume' | 'totalPieces'>;

/** What a batch can be counted in. What was picked decides, not what is left of it. */
export const getBatchAvailableUnits = ({ totalVolume, totalPieces }: Totals): HarvestCountingUnitEnum[] => [
  ...(totalVolume > 0 ? [Weight, Boxes] : []),
  ...(totalPieces > 0 ? [Pieces] : []),
];

/** What all of these batches can be counted in; without any, everything */
function getCommonAvailableUnits([first, ...others]: readonly Totals[]): HarvestCountingUnitEnum[] {
  if (!first) return ALL_UNITS;
  return getBatchAvailableUnits(first).filter((unit) =>
    others.every((batch) => getBatchAvailableUnits(batch).includes(unit)),
  );
}

/** Units in which the batches of a sale can't be counted together. Only those chosen by hand are known beforehand. */
export function getDisabledUnits(
  batches: readonly Totals[],
  allocation: BatchAllocationEnum | undefined,
): HarvestCountingUnitEnum[] {
  if (allocation !== BatchAllocationEnum.Manual) return [];
  const available = getCommonAvailableUnits(batches);
  return ALL_UNITS.filter((unit) => !available.includes(unit));
}

/** Whether a batch can't be ticked beside those that are. One that is ticked can always be taken out again. */
export function isBatchDisabled(
  batch: HarvestBatch,
  batches: readonly HarvestBatch[],
  tickedIds: readonly string[],
  countingUnit: HarvestCountingUnitEnum | undefined,
): boolean {
  if (tickedIds.includes(batch.id)) return false;
  const units = getBatchAvailableUnits(batch);
  if (countingUnit && !units.includes(countingUnit)) return true;
  const reference = batches.find(({ id }) => tickedIds.includes(id));
  return reference !== undefined && !getBatchAvailableUnits(reference).some((unit) => units.includes(unit));
}
