type Entry = { currency: string | null };

/** Of several currencies one is shown, the farm's own where anything is in it; what is in another one is left out. */
export function chooseCurrency(lists: readonly (readonly Entry[])[], own: string | null): string | null {
  const currencies = lists.flat().flatMap(({ currency }) => currency ?? []);
  return currencies.includes(own ?? '') ? own : (currencies[0] ?? own);
}

export const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);
