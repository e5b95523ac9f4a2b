type Entry = { currency: string | null };

/** An hourly price that was saved without a currency is meant in the farm's own. */
export const getCurrency = ({ currency }: Entry, own: string | null): string | null => currency || own;

/** Of several currencies one is shown, the farm's own where anything is in it; what is in another one is left out. */
export function chooseCurrency(lists: readonly (readonly Entry[])[], own: string | null): string | null {
  const currencies = lists.flat().flatMap((entry) => getCurrency(entry, own) ?? []);
  return currencies.includes(own ?? '') ? own : (currencies[0] ?? own);
}

/** Whether there is money in another currency than the one that is shown. */
export const isLeftOut = (lists: readonly (readonly Entry[])[], shown: string | null, own: string | null): boolean =>
  lists.flat().some((entry) => getCurrency(entry, own) !== shown);

export const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);
