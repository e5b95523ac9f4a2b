export const CARD_WIDTH = 300;
export const CARD_MARGIN = 16;
export const CARD_INTERVAL = CARD_WIDTH + CARD_MARGIN;

/** Where a row of cards scrolls to when one is pressed: it stands in the middle, the first and the last at the edge. */
export function getCardOffset(index: number, count: number, windowWidth: number): number {
  const isAtEdge = index === 0 || index === count - 1;
  return CARD_INTERVAL * index - (isAtEdge ? 0 : (windowWidth - CARD_INTERVAL) / 2);
}
