/** Phones read such a button out as any other one: pressed, it says what it wants. */
export const useGreyButton = (_isGrey: boolean) => undefined;
