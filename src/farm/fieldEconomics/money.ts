type Entry = { currency: string | null };

/** Of several currencies one is shown, and what is in another one is left out. The server names the farm's own first. */
export const chooseCurrency = (lists: readonly (readonly Entry[])[], own: string | null): string | null =>
  lists.flat().find(({ currency }) => currency)?.currency ?? own;

export const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);
