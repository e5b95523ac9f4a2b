/** What fits into the small disc on the bell. */
export const getBadgeText = (count = 0): string => (count === 0 ? '' : count > 9 ? '9+' : String(count));
