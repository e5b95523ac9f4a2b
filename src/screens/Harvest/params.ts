import type { HarvestCountingUnitEnum } from '@/core/schema/enums';
import type { FullHarvest, Harvest } from '@/farm/harvests/data';
import type { HarvestField } from './form/draft';
import type { LabelledHarvest } from './label/info';

export type RegisterHarvestParams = {
  /** Follows a plain save. */
  onDone?: () => void;
  fieldsPreselected?: readonly HarvestField[];
  /** The harvest job it belongs to */
  attachToJob?: string;
  countingUnit?: HarvestCountingUnitEnum | null;
};
export type EditHarvestParams = { harvest: FullHarvest; onDone?: () => void };
export type HarvestSummaryParams = { harvest: Harvest };
export type HarvestPrintQRCodeParams = { harvest: LabelledHarvest; onBack?: () => void };
