import { type ReactNode, type RefObject, use, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noop } from '@/lib/values';
import { Divider } from '../../layout';
import { COLOR_BORDER, COLOR_WHITE } from '../../theme';
import { DropdownItem } from '../dropdown/Dropdown';
import { DROPDOWN_ITEM_HEIGHT } from '../dropdown/layout';
import type { AutocompletableItem } from '../itemList/items';
import { keepFocus } from '../keepFocus';
import { getScrolledContent } from '../scrolledContent';
import { AutocompletableFieldStateContext } from './AutocompletableFieldProvider';

/** Five rows: then the list scrolls. */
const MAX_DROPDOWN_HEIGHT = 5 * DROPDOWN_ITEM_HEIGHT;
/** Rows drawn at once. More follow as the list is scrolled. */
const BATCH = 30;

type AutocompletableOptionsProps = {
  /** The field that the list belongs to. */
  id: string;
  /** The form's scrolling container, if this list stands in it. */
  scrollViewRef?: RefObject<unknown>;
  renderItem?: (item: AutocompletableItem, press: () => void) => ReactNode;
  renderFooter?: () => ReactNode;
};

/** Offered to fields with suggestions: their choices, under that field and over the rest of its form. */
export function AutocompletableOptions({ id, ...rest }: AutocompletableOptionsProps) {
  const entry = use(AutocompletableFieldStateContext)?.[id];
  if (!entry?.visible || (entry.data.length === 0 && !rest.renderFooter)) return null;
  return <OpenList {...entry} {...rest} />;
}

type OpenListProps = Omit<AutocompletableOptionsProps, 'id'> & {
  dockElement: RefObject<View | null>;
  pressHandler: (key: string) => void;
  data: readonly AutocompletableItem[];
};

function OpenList({ dockElement, pressHandler, data, scrollViewRef, renderItem, renderFooter }: OpenListProps) {
  const [place, setPlace] = useState<{ left: number; top: number; width: number }>();
  useEffect(() => {
    const dock = dockElement.current;
    const dockAt = (left: number, top: number, width: number, height: number) =>
      setPlace({ left, top: top + height, width });
    const content = getScrolledContent(scrollViewRef?.current);
    if (content) dock?.measureLayout(content, dockAt, noop);
    else dock?.measure(dockAt);
  }, [dockElement, scrollViewRef]);

  const [drawn, setDrawn] = useState(BATCH);
  if (!place) return null;
  return (
    <View {...keepFocus} style={[styles.card, place]}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="always"
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset, contentSize } }) => {
          const isNearEnd = contentOffset.y > contentSize.height - 2 * MAX_DROPDOWN_HEIGHT;
          if (isNearEnd && drawn < data.length) setDrawn(drawn + BATCH);
        }}
      >
        {data.slice(0, drawn).map((item) => {
          const press = () => pressHandler(item.key);
          return (
            <View key={item.key}>
              {renderItem ? renderItem(item, press) : <DropdownItem onPress={press}>{item.value}</DropdownItem>}
            </View>
          );
        })}
        {data.length > 0 && renderFooter && <Divider />}
        {renderFooter?.()}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 1,
    maxHeight: MAX_DROPDOWN_HEIGHT,
    marginTop: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: COLOR_BORDER,
    backgroundColor: COLOR_WHITE,
  },
});
