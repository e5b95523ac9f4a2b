type Copy = { id: string; takenFromId?: string | null };

/** Whether two products are one: farm and advisor may each have a copy of it. */
export const isSameProduct = (a: Copy, b: Copy): boolean =>
  a.id === b.id || (!!a.takenFromId && a.takenFromId === b.takenFromId);
