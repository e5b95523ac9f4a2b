import type { ReactElement } from 'react';
import { DROPDOWN_WIDTH, type DropdownAnchor } from './layout';

/** A rule between rows: only the presence of the field counts. */
type DropdownDivider = { divider: unknown };

export type DropdownRow = {
  label: string;
  /** Runs when the row is pressed. The menu stays open unless the handler calls `hideDropdown`. */
  pressHandler: () => void;
  style?: 'default' | 'danger' | 'active';
  icon?: ReactElement;
  withBadge?: boolean;
  selectable?: boolean;
  isSelected?: boolean;
  disabled?: boolean;
  testID?: string;
};

export type DropdownOption = DropdownDivider | DropdownRow;

/** What a button offers. `onChoose` follows once the menu has closed: a phone shows one dialog at a time. */
export type MenuOption = DropdownOption | (Omit<DropdownRow, 'pressHandler'> & { onChoose: () => void });

export type Menu = { items: DropdownOption[]; anchor: DropdownAnchor };

export type DropdownState = Menu & {
  visible: boolean;
  /** The button whose menu is shown. */
  opener: string | null;
  /** Drawn in the layer in place of the menu card. */
  content: ReactElement | null;
};

type DropdownAction =
  | { type: 'show' }
  | { type: 'hide' }
  | { type: 'set_items'; items: DropdownOption[] }
  | { type: 'set_anchor'; anchor: DropdownAnchor }
  | { type: 'set_content'; content: ReactElement | null }
  | ({ type: 'open'; opener: string } & Menu)
  | ({ type: 'update'; opener: string } & Partial<Menu>);

export const initialDropdownState: DropdownState = {
  visible: false,
  opener: null,
  items: [],
  anchor: { top: 0, left: 0, width: DROPDOWN_WIDTH },
  content: null,
};

export function dropdownReducer(state: DropdownState, action: DropdownAction): DropdownState {
  switch (action.type) {
    case 'show':
      return { ...state, visible: true };
    case 'hide':
      return { ...state, visible: false, opener: null, content: null };
    case 'set_items':
      return { ...state, opener: null, items: action.items };
    case 'set_anchor':
      return { ...state, anchor: action.anchor };
    case 'set_content':
      return { ...state, content: action.content };
    case 'open':
      return { ...state, visible: true, opener: action.opener, items: action.items, anchor: action.anchor };
    case 'update':
      // A button keeps its own menu up to date, and never touches that of another record.
      if (state.opener !== action.opener) return state;
      return { ...state, items: action.items ?? state.items, anchor: action.anchor ?? state.anchor };
    default:
      return state;
  }
}
