type Copy = { id: string; takenFromId?: string | null };

/** Farm and advisor may each have a copy of a product. */
export const isSameProduct = (a: Copy, b: Copy): boolean =>
  a.id === b.id || (!!a.takenFromId && a.takenFromId === b.takenFromId);
