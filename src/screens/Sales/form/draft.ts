import type * as Api from '@/core/graphql/api';
import { BatchAllocationEnum, HarvestCountingUnitEnum } from '@/core/schema/enums';
import { getCountingMode, getHarvestUnits } from '@/farm/harvests/amounts';
import type { HarvestBox } from '@/farm/harvests/boxes/logic';
import { type AmountCheck, checkAmount, getAvailableAmount } from '@/farm/sales/amounts';
import type { FullSale } from '@/farm/sales/data';
import type { HarvestBatch, StorageTotals } from '@/farm/storage/data';
import { inputToNumber } from '@/lib/numbers';
import { isComplete } from '@/ui/forms/record/form';

/** What can be corrected of a sale afterwards */
export type SaleTerms = {
  /** "2027-09-03" */
  date: string;
  customerId: string | undefined;
  /** As it was typed */
  price: string;
  currency: string;
  /** 1 to 5 */
  quality: number | undefined;
  comment: string;
};

export type SaleDraft = SaleTerms & {
  variety: string;
  allocation: BatchAllocationEnum | undefined;
  /** Those ticked, in their order. They count only where the batches are chosen by hand. */
  batches: readonly HarvestBatch[];
  countingUnit: HarvestCountingUnitEnum | undefined;
  /** One that holds nothing is none. */
  box: HarvestBox;
  // Numbers as they were typed
  boxCount: string;
  pieces: string;
  weight: string;
};

const NO_AMOUNTS = { boxCount: '', pieces: '', weight: '' };

const getEmptyDraft = (today: string, isImperialUnitSystem: boolean): SaleDraft => ({
  date: today,
  customerId: undefined,
  price: '',
  currency: '',
  quality: undefined,
  comment: '',
  variety: '',
  allocation: undefined,
  batches: [],
  countingUnit: undefined,
  box: { name: '', size: 0, unit: getHarvestUnits(isImperialUnitSystem) },
  ...NO_AMOUNTS,
});

// ---------------------------------------------------------------- what follows from a choice

/** The text that holds the amount */
function getAmountName(countingUnit: HarvestCountingUnitEnum | undefined): keyof typeof NO_AMOUNTS {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  return countInBoxes ? 'boxCount' : countInPieces ? 'pieces' : 'weight';
}

/** All that newly ticked batches hold is offered, and they are counted as they were harvested: by the piece or not. */
function followBatches(draft: SaleDraft, isImperialUnitSystem: boolean): SaleDraft {
  const { batches, countingUnit } = draft;
  if (batches.length === 0) return { ...draft, ...NO_AMOUNTS };
  const offered = getAvailableAmount(batches, { ...draft, isImperialUnitSystem });
  const counted = batches.filter(({ totalPieces }) => totalPieces > 0).length;
  return {
    ...draft,
    [getAmountName(countingUnit)]: String(offered),
    countingUnit:
      counted === batches.length
        ? HarvestCountingUnitEnum.Pieces
        : counted === 0
          ? HarvestCountingUnitEnum.Boxes
          : countingUnit,
  };
}

const getIds = (batches: readonly HarvestBatch[]) =>
  batches
    .map(({ id }) => id)
    .sort()
    .join();

/** The draft after a change, with what follows from it */
export function enterSale(draft: SaleDraft, changes: Partial<SaleDraft>, isImperialUnitSystem: boolean): SaleDraft {
  const next = { ...draft, ...changes };
  const batches = next.batches.filter(({ variety }) => variety === next.variety);
  const changed = { ...next, batches };
  return getIds(batches) === getIds(draft.batches) ? changed : followBatches(changed, isImperialUnitSystem);
}

/** A new sale begins empty, or with the batch from which to sell. */
export function startSale(today: string, batch: HarvestBatch | undefined, isImperialUnitSystem: boolean): SaleDraft {
  const empty = getEmptyDraft(today, isImperialUnitSystem);
  if (!batch) return empty;
  const chosen = { variety: batch.variety, allocation: BatchAllocationEnum.Manual, batches: [batch] };
  return enterSale(empty, chosen, isImperialUnitSystem);
}

export const toggleBatch = (batches: readonly HarvestBatch[], batch: HarvestBatch): HarvestBatch[] =>
  batches.some(({ id }) => id === batch.id) ? batches.filter(({ id }) => id !== batch.id) : [...batches, batch];

// ---------------------------------------------------------------- whether it can be sold

const getAmount = (draft: SaleDraft): number => {
  const name = getAmountName(draft.countingUnit);
  return inputToNumber(draft[name], name === 'pieces');
};

/** `stored` is all that there is of the variety; undefined while nobody knows. */
export const checkSale = (
  draft: SaleDraft,
  stored: StorageTotals | undefined,
  isImperialUnitSystem: boolean,
): AmountCheck =>
  checkAmount(
    getAmount(draft),
    { ...draft, isImperialUnitSystem },
    { chosen: draft.allocation === BatchAllocationEnum.Manual ? draft.batches : undefined, stored },
  );

export const findMissingTerms = ({ customerId, price, currency, quality }: SaleTerms) => ({
  customerId: !customerId,
  price: !price.trim(),
  currency: !currency,
  quality: !quality,
});

export const findMissing = (draft: SaleDraft) => ({
  ...findMissingTerms(draft),
  variety: !draft.variety,
  allocation: !draft.allocation || (draft.allocation === BatchAllocationEnum.Manual && draft.batches.length === 0),
  countingUnit: !draft.countingUnit,
  box: getCountingMode(draft.countingUnit).countInBoxes && !draft.box.size,
  amount: !(getAmount(draft) > 0),
});

// ---------------------------------------------------------------- what is sent

/** Null as long as something is missing */
export function makeTermsInput(terms: SaleTerms, imageIds: string[]): Api.EditSaleInput | null {
  if (!isComplete(findMissingTerms(terms))) return null;
  const { date, customerId, price, currency, quality, comment } = terms;
  return {
    date,
    customerId: customerId!,
    estimatedPrice: inputToNumber(price),
    currency,
    quality: quality!,
    comment,
    imageIds,
  };
}

function makeAmountInput(draft: SaleDraft, isImperialUnitSystem: boolean) {
  const count = getAmount(draft);
  const { countInBoxes, countInPieces } = getCountingMode(draft.countingUnit);
  if (countInBoxes) return { boxData: { count, ...draft.box } };
  if (countInPieces) return { pieceData: { count } };
  return { weightData: { weight: count, unit: getHarvestUnits(isImperialUnitSystem) } };
}

/** Null as long as something is missing. `dateFrom` is the first harvest from which the farm sells. */
export function makeSaleInput(
  draft: SaleDraft,
  imageIds: string[],
  { dateFrom, isImperialUnitSystem }: { dateFrom: string; isImperialUnitSystem: boolean },
): Api.SaleInput | null {
  const { variety, allocation, batches, countingUnit } = draft;
  const terms = makeTermsInput(draft, imageIds);
  if (!terms || !isComplete(findMissing(draft))) return null;
  return {
    ...terms,
    batchAllocation: allocation!,
    ...(allocation === BatchAllocationEnum.Manual && { batchIds: batches.map(({ id }) => id) }),
    harvestBatchDateFrom: dateFrom,
    variety,
    countingUnit: countingUnit!,
    ...makeAmountInput(draft, isImperialUnitSystem),
  };
}

export const toSaleTerms = ({ date, customer, estimatedPrice, currency, quality, comment }: FullSale): SaleTerms => ({
  date: date.slice(0, 10),
  customerId: customer.id,
  price: String(estimatedPrice ?? ''),
  currency: currency ?? '',
  quality: quality ?? undefined,
  comment: comment ?? '',
});
