import { Dimensions } from 'react-native';

export const DROPDOWN_WIDTH = 124;
export const DROPDOWN_ITEM_HEIGHT = 40;
export const DROPDOWN_ITEM_PADDING_HORIZONTAL = 16;
export const DROPDOWN_ITEM_ICON_SIZE = 24;
export const DROPDOWN_ITEM_ICON_MARGIN = 12;
export const DROPDOWN_ITEM_BADGE_SIZE = 4;
export const DROPDOWN_ITEM_BADGE_MARGIN = 8;
export const DROPDOWN_ITEM_CHECKBOX_MARGIN = 12;

type Size = { width: number; height: number };
export type WindowBox = Size & { top: number; left: number };

/** Where a menu stands in the window: one vertical edge, one horizontal edge and its width. */
export type DropdownAnchor = { top?: number; bottom?: number; left?: number; right?: number; width: number };

/** Rows have a fixed height, so a menu is sized by counting its entries, dividers included. */
export const getDropdownDimensions = (count: number, width = DROPDOWN_WIDTH): Size => ({
  width,
  height: count * DROPDOWN_ITEM_HEIGHT,
});

/**
 * Below the trigger and level with its left edge where that fits in the window, else above it or level on the right.
 * A menu too long for both, on a phone held sideways, goes where there is more room, and scrolls.
 */
export function getAnchor(box: WindowBox, size: Size, window: Size = Dimensions.get('window')): DropdownAnchor {
  const isLeft = box.left + size.width <= window.width;
  const bottom = box.top + box.height;
  const roomBelow = window.height - bottom;
  const isBelow = size.height <= roomBelow || (size.height > box.top && roomBelow > box.top);
  return {
    ...(isLeft ? { left: box.left } : { right: window.width - (box.left + box.width) }),
    ...(isBelow ? { top: bottom } : { bottom: window.height - box.top }),
    width: size.width,
  };
}
