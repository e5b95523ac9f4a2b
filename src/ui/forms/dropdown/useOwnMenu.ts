import { useId } from 'react';
import { useDropdownControls } from './DropdownProvider';
import { getAnchor, getDropdownDimensions, type WindowBox } from './layout';
import type { DropdownOption } from './state';

/** The menu of one button. Many buttons share the layer, and none ever writes into the menu of another. */
export function useOwnMenu() {
  const opener = useId();
  const controls = useDropdownControls();
  const isOpen = controls.visible && controls.opener === opener;
  const placeMenu = (items: DropdownOption[], box: WindowBox, width?: number) => ({
    items,
    anchor: getAnchor(box, getDropdownDimensions(items.length, width)),
  });
  return {
    isOpen,
    open: (items: DropdownOption[], box: WindowBox, width?: number) =>
      controls.openMenu(opener, placeMenu(items, box, width)),
    replaceItems: (items: DropdownOption[]) => controls.updateMenu(opener, { items }),
    /** Puts the open menu, of the same rows, beside the button's new place. */
    moveTo: (items: DropdownOption[], box: WindowBox, width?: number) =>
      controls.updateMenu(opener, { anchor: placeMenu(items, box, width).anchor }),
    close: controls.hideDropdown,
  };
}
