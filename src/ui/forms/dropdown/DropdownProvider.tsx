import {
  createContext,
  type PropsWithChildren,
  type ReactElement,
  use,
  useEffect,
  useMemo,
  useReducer,
  useState,
} from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useIntl } from '@/i18n';
import { Divider } from '../../layout';
import { WindowLayer } from '../../overlays/WindowLayer';
import { Dropdown, DropdownItem } from './Dropdown';
import type { DropdownAnchor } from './layout';
import { type DropdownOption, dropdownReducer, type DropdownState, initialDropdownState, type Menu } from './state';

type DropdownControls = {
  visible: boolean;
  showDropdown: () => void;
  hideDropdown: () => void;
  setDropdownItems: (items: DropdownOption[]) => void;
  setDropdownAnchor: (anchor: DropdownAnchor) => void;
  /** Shown in the layer in place of a menu, until it is hidden. The element brings its own absolute position. */
  setDropdownContent: (content: ReactElement | null) => void;
  /** The button whose menu is shown. Buttons use the three through `useOwnMenu`. */
  opener: string | null;
  openMenu: (opener: string, menu: Menu) => void;
  updateMenu: (opener: string, changes: Partial<Menu>) => void;
};

const DropdownContext = createContext<DropdownControls | null>(null);

export const useDropdownControls = () => use(DropdownContext) as DropdownControls;

/** The layer in which the menus of a screen open. Each has its own: an iPhone shows nothing over a sheet but what stands in it. */
export function DropdownProvider({ children }: PropsWithChildren) {
  const [state, dispatch] = useReducer(dropdownReducer, initialDropdownState);
  const [actions] = useState<Omit<DropdownControls, 'visible' | 'opener'>>(() => ({
    showDropdown: () => dispatch({ type: 'show' }),
    hideDropdown: () => dispatch({ type: 'hide' }),
    setDropdownItems: (items) => dispatch({ type: 'set_items', items }),
    setDropdownAnchor: (anchor) => dispatch({ type: 'set_anchor', anchor }),
    setDropdownContent: (content) => dispatch({ type: 'set_content', content }),
    openMenu: (opener, menu) => dispatch({ type: 'open', opener, ...menu }),
    updateMenu: (opener, changes) => dispatch({ type: 'update', opener, ...changes }),
  }));
  const { visible, opener } = state;
  // A menu that writes to the layer is not to be redrawn for it: it would write again, without end.
  const controls = useMemo(() => ({ visible, opener, ...actions }), [visible, opener, actions]);
  return (
    <DropdownContext value={controls}>
      {children}
      <DropdownLayer {...state} onClose={actions.hideDropdown} />
    </DropdownContext>
  );
}

function DropdownLayer({ visible, items, anchor, content, onClose }: DropdownState & { onClose: () => void }) {
  const { t } = useIntl();
  const window = useWindowDimensions();
  // In a turned window the button is elsewhere, and the menu may stand out of sight.
  useEffect(() => onClose, [window.width, onClose]);
  const maxHeight = window.height - (anchor.top ?? anchor.bottom ?? 0) - 8;
  return (
    <WindowLayer visible={visible} onRequestClose={onClose} aria-label={t('labels.more')}>
      <Pressable style={styles.layer} accessible={false} tabIndex={-1} onPress={onClose}>
        {content ?? (
          <Dropdown style={[styles.anchored, { maxHeight }, anchor]}>
            <ScrollView bounces={false}>
              {items.map((item, index) =>
                'divider' in item ? (
                  <Divider key={index} style={styles.divider} />
                ) : (
                  <DropdownItem
                    key={index}
                    itemStyle={item.style}
                    icon={item.icon}
                    withBadge={item.withBadge}
                    selectable={item.selectable}
                    isSelected={item.isSelected}
                    disabled={item.disabled}
                    onPress={item.pressHandler}
                    testID={item.testID}
                  >
                    {item.label}
                  </DropdownItem>
                ),
              )}
            </ScrollView>
          </Dropdown>
        )}
      </Pressable>
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  anchored: { position: 'absolute' },
  divider: { marginVertical: 8 },
});
