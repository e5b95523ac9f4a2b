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

/**
 * What keeps a batch from being ticked: those that are, or the unit in which the sale is counted. One that is ticked can
 * always be taken out again.
 */
export function findObstacle(
  batch: HarvestBatch,
  batches: readonly HarvestBatch[],
  tickedIds: readonly string[],
  countingUnit: HarvestCountingUnitEnum | undefined,
): 'otherBatches' | 'otherUnit' | undefined {
  if (tickedIds.includes(batch.id)) return undefined;
  const units = getBatchAvailableUnits(batch);
  const reference = batches.find(({ id }) => tickedIds.includes(id));
  if (reference && !getBatchAvailableUnits(reference).some((unit) => units.includes(unit))) return 'otherBatches';
  return countingUnit && !units.includes(countingUnit) ? 'otherUnit' : undefined;
}
