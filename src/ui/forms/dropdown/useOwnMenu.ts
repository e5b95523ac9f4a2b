import { useEffect, useRef, useState } from 'react';
import { useDropdownControls } from './DropdownProvider';
import { getAnchor, getDropdownDimensions, type WindowBox } from './layout';
import type { DropdownOption } from './state';

/** The menu of one button. Many buttons share the layer, and none ever writes into the menu of another. */
export function useOwnMenu() {
  const { visible, setDropdownItems, setDropdownAnchor, showDropdown, hideDropdown, followDropdown } =
    useDropdownControls();
  const [opened, setOpened] = useState(false);
  const shown = useRef<DropdownOption[]>([]);
  useEffect(() => {
    if (!visible) setOpened(false);
  }, [visible]);

  const placeBeside = (box: WindowBox, width?: number) =>
    getAnchor(box, getDropdownDimensions(shown.current.length, width));

  return {
    isOpen: opened && visible,
    close: hideDropdown,
    open(items: DropdownOption[], box: WindowBox, width?: number) {
      shown.current = items;
      setDropdownItems(items);
      setDropdownAnchor(placeBeside(box, width));
      showDropdown();
      setOpened(true);
    },
    replaceItems(items: DropdownOption[]) {
      followDropdown(shown.current, { items });
      shown.current = items;
    },
    moveTo: (box: WindowBox, width?: number) => followDropdown(shown.current, { anchor: placeBeside(box, width) }),
  };
}
