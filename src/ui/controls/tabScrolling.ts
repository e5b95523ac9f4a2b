/** Widths and positions in points; `offset` is how far the tabs are scrolled. */
type TabScrolling = { barWidth: number; contentWidth: number; offset: number };
export type TabFrame = { x: number; width: number };

export const ARROW_WIDTH = 40;
/** So little beyond an edge needs no arrow. */
const HARDLY_HIDDEN = 16;

export function getArrows({ barWidth, contentWidth, offset }: TabScrolling) {
  const overflow = contentWidth - barWidth;
  if (overflow <= 0) return { left: false, right: false };
  return { left: offset > HARDLY_HIDDEN, right: Math.trunc(offset) < Math.trunc(overflow - HARDLY_HIDDEN) };
}

/** Where to scroll so that a pressed tab is in view, clear of the arrows; nothing when it already is. */
export function getOffsetToShowTab(tab: TabFrame | undefined, scrolling: TabScrolling): number | undefined {
  const { barWidth, contentWidth, offset } = scrolling;
  if (!tab || contentWidth <= barWidth) return undefined;
  const arrows = getArrows(scrolling);
  const left = arrows.left ? ARROW_WIDTH : 0;
  const right = arrows.right ? ARROW_WIDTH : 0;
  const end = tab.x + tab.width;
  if (tab.x < offset + left) return tab.x - left;
  if (end > offset + barWidth - right) return end - barWidth + right;
  return undefined;
}
