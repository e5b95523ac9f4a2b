type Category = { name?: string | null; localizedName?: string | null; eppoCode?: string | null };
type MaybeCategory = Category | null | undefined;

export const getCategoryDisplayName = (category: MaybeCategory): string =>
  category?.localizedName || category?.name || '';

/** A crop with its code and variety, each to be drawn in its own way */
export const getVarietyDisplayParts = (category: MaybeCategory, varietyName?: string | null) => ({
  categoryName: getCategoryDisplayName(category),
  eppoCode: category?.eppoCode || undefined,
  varietyName: varietyName || undefined,
});

/** "Apple MABSD • Gala" */
export function formatVarietyDisplay(category: MaybeCategory, name?: string | null): string {
  const { categoryName, eppoCode, varietyName } = getVarietyDisplayParts(category, name);
  return [categoryName, eppoCode, varietyName && `• ${varietyName}`].filter(Boolean).join(' ');
}
