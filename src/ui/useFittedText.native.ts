/** Phones make texts smaller by themselves. */
export const useFittedText = (_size?: number, _leastShare?: number) => undefined;
