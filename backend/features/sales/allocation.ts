import { HALF_A_GRAM } from '../../../src/lib/units';
import type { BatchAllocationEnum } from '../../schema/types';
import { round } from '../stock/units';

/** A batch and what is left of it: kilograms, or pieces */
export interface Supply {
  batchId: string;
  date: string;
  left: number;
}

/** Nobody can sell less: it goes along with the sale, or the batch would lie in storage for ever. */
const CRUMB = 0.001;

/**
 * Batches in the order in which a sale draws on them. Those of one day keep theirs. A sale may be written down days later:
 * what was picked after its day comes last.
 */
export function inTurn<Batch extends Supply>(batches: Batch[], allocation: BatchAllocationEnum, day: string): Batch[] {
  if (allocation === 'MANUAL') return batches;
  const sign = allocation === 'LAST_IN_FIRST_OUT' ? -1 : 1;
  const isLater = ({ date }: Batch) => Number(date > day);
  return batches.toSorted((a, b) => isLater(a) - isLater(b) || a.date.localeCompare(b.date) * sign);
}

/** What the sale takes from each batch, or null when they don't hold as much. Nobody weighs half a gram, pieces are whole. */
export function draw(
  amount: number,
  supplies: Supply[],
  isWeight: boolean,
): { batchId: string; amount: number }[] | null {
  const taken: { batchId: string; amount: number }[] = [];
  let missing = amount;
  for (const { batchId, left } of supplies) {
    if (missing <= (isWeight ? HALF_A_GRAM : 0) || left <= 0) continue;
    const rest = left - missing;
    const part = rest < (isWeight ? CRUMB : 0) ? left : missing;
    taken.push({ batchId, amount: round(part) });
    missing -= part;
  }
  return missing <= (isWeight ? HALF_A_GRAM : 0) && taken.length ? taken : null;
}
