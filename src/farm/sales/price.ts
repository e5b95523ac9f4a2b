import { type HarvestCountingUnitEnum, HarvestUnitEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import { getCountingMode, getHarvestUnits } from '../harvests/amounts';
import type { HarvestBox } from '../harvests/boxes/logic';

type Priced = { countingUnit: HarvestCountingUnitEnum | null | undefined; isImperialUnitSystem: boolean };

/**
 * For how much of it the price is told. A new sale that is counted in boxes is sent with the unit of its box; whatever
 * is stored comes back as the farm weighs.
 */
export function getPriceUnit({ countingUnit, isImperialUnitSystem }: Priced, newBox?: HarvestBox): TextKey {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  if (countInPieces) return 'units.piecesFullSingular';
  const unit = countInBoxes && newBox?.size ? newBox.unit : getHarvestUnits(isImperialUnitSystem);
  return unit === HarvestUnitEnum.Pound ? 'units.lbsFullSingular' : 'units.kgFullSingular';
}
