/** Phones say of a button that is grey and yet answers a press what it says itself. */
export const useGreyButton = () => undefined;
