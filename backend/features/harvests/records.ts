import type { HarvestInput } from '../../schema/types';
import { kind } from '../../store/store';
import { KILOGRAMS } from '../../units';

export interface HarvestRecord extends HarvestInput {
  farmId: string;
  authorId: string;
}

export const HARVESTS = kind<HarvestRecord>('harvest');

/** What was picked in all. Boxes count by what they hold. */
export function totalsOf(harvests: HarvestRecord[]) {
  const sum = (amount: (harvest: HarvestRecord) => number | null | undefined) =>
    harvests.reduce((total, harvest) => total + (amount(harvest) ?? 0), 0);
  return {
    count: harvests.length,
    totalWeight: sum(({ weightData, boxData }) =>
      weightData
        ? weightData.weight * KILOGRAMS[weightData.unit]
        : boxData && boxData.count * boxData.size * KILOGRAMS[boxData.unit],
    ),
    totalBoxes: sum(({ boxData }) => boxData?.count),
    totalPieces: sum(({ pieceData }) => pieceData?.count),
  };
}
