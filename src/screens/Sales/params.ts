import type { FullSale, Sale } from '@/farm/sales/data';
import type { HarvestBatch } from '@/farm/storage/data';

export type RegisterSaleParams = {
  /** The batch from which to sell */
  batchPreselected?: HarvestBatch;
  /** Follows a save. */
  onDone?: () => void;
};
export type EditSaleParams = { sale: FullSale; onDone?: () => void };
export type SaleSummaryParams = { sale: Sale };
