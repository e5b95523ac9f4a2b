import { CHECKBOX_BORDER_SIZE, CHECKBOX_SIZE } from '../../controls/selection';
import { DROPDOWN_ITEM_SYMBOL_MAP, getTextWidth } from '../../textWidths';
import {
  DROPDOWN_ITEM_BADGE_MARGIN,
  DROPDOWN_ITEM_BADGE_SIZE,
  DROPDOWN_ITEM_CHECKBOX_MARGIN,
  DROPDOWN_ITEM_ICON_MARGIN,
  DROPDOWN_ITEM_ICON_SIZE,
  DROPDOWN_ITEM_PADDING_HORIZONTAL,
  DROPDOWN_WIDTH,
} from './layout';
import type { MenuOption } from './state';

const ROOM_FOR_OTHER_FONTS = 16;

/** How wide a menu must be to show every label on one line. */
export function calculateDropdownWidth(options: readonly MenuOption[], minimum = DROPDOWN_WIDTH): number {
  const widths = options.map((option) =>
    'divider' in option
      ? 0
      : getTextWidth(option.label, DROPDOWN_ITEM_SYMBOL_MAP) +
        2 * DROPDOWN_ITEM_PADDING_HORIZONTAL +
        (option.icon ? DROPDOWN_ITEM_ICON_SIZE + DROPDOWN_ITEM_ICON_MARGIN : 0) +
        (option.withBadge ? DROPDOWN_ITEM_BADGE_SIZE + DROPDOWN_ITEM_BADGE_MARGIN : 0) +
        (option.selectable ? DROPDOWN_ITEM_CHECKBOX_MARGIN + CHECKBOX_SIZE + 2 * CHECKBOX_BORDER_SIZE : 0) +
        ROOM_FOR_OTHER_FONTS,
  );
  return Math.max(minimum, ...widths);
}
