/** Phones know buttons that are selected. */
export const getChosenState = (_props: object) => ({});
