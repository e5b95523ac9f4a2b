type Category = { id: string; name?: string | null; eppoCode?: string | null; discriminator?: string | null };

const haveSameName = (a: Category, b: Category) => {
  const code = a.eppoCode || a.name;
  return !!code && code === (b.eppoCode || b.name);
};

/**
 * Whether two categories are one crop. That of a product may be of another catalogue than that of a field, with another id:
 * what an advisor has written for apples is for the apples of every registry.
 */
export const isSameCrop = (a: Category, b: Category | null | undefined): boolean =>
  !!b && (a.discriminator === b.discriminator ? a.id === b.id : haveSameName(a, b));

/** What a field grows. Sowings used to leave 0 % of it to the crop before; the beds of a greenhouse have no shares at all. */
export const findGrown = <Variety extends { percentage?: number | null }>(varieties: readonly Variety[]): Variety[] =>
  varieties.filter(({ percentage }) => percentage !== 0);
