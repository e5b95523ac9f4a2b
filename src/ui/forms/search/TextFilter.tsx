import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { CloseIcon, SearchIcon } from '../../icons';
import { CenterView } from '../../layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable } from '../../touch/Touchable';
import { DROPDOWN_ITEM_SYMBOL_MAP, getTextWidth } from '../../textWidths';
import { TextField } from '../fields/TextField';
import { useQuietQuery } from './useQuietQuery';

export { DEBOUNCE_DELAY } from './useQuietQuery';
/** The inset that filter strips put around the field. */
export const CONTAINER_PADDING = 12;

const COLLAPSED_WIDTH = 50;
const EXPANDED_WIDTH = 200;
/** What stands beside the text: its insets and the cross */
const AROUND_TEXT = 64;

export type TextFilterProps = {
  /** Receives the query, trimmed and in lower case, once typing pauses. */
  onChange: (query: string) => void;
  /** Receives the text as it is typed. */
  onType?: (text: string) => void;
  /** The field has come to rest at a new width. */
  onAnimatingEnd?: () => void;
  placeholder?: string;
  fullWidth?: boolean;
  /** In milliseconds; 0 reports every change. */
  debounce?: number;
};

/** A round button that widens into a search field. */
export function TextFilter({
  onChange,
  onType,
  onAnimatingEnd,
  placeholder,
  fullWidth = false,
  debounce,
}: TextFilterProps) {
  const { t } = useIntl();
  const hint = placeholder ?? t('labels.search');
  const hintWidth = getTextWidth(hint.normalize('NFD'), DROPDOWN_ITEM_SYMBOL_MAP); // an accent takes no room of its own
  const openWidth = Math.max(EXPANDED_WIDTH, hintWidth + AROUND_TEXT);
  const { text, setText, clear } = useQuietQuery(onChange, debounce);
  useEffect(() => onType?.(text), [text]);
  const [expanded, setExpanded] = useState(false);
  const [roomWidth, setRoomWidth] = useState(EXPANDED_WIDTH);
  const [openness] = useState(() => new Animated.Value(0));
  const wasExpanded = useRef(expanded);
  useEffect(() => {
    if (expanded === wasExpanded.current) return;
    wasExpanded.current = expanded;
    // Not Reanimated: the first screen has this field, and would have to wait for that library.
    Animated.timing(openness, { toValue: expanded ? 1 : 0, duration: 300, useNativeDriver: false }).start(
      ({ finished }) => finished && onAnimatingEnd?.(),
    );
  }, [expanded]);
  const between = <Value extends number[] | string[]>(closed: Value[number], open: Value[number]) =>
    openness.interpolate({ inputRange: [0, 1], outputRange: [closed, open] as Value });
  const look = {
    width: between<number[]>(COLLAPSED_WIDTH, fullWidth ? roomWidth : openWidth),
    borderRadius: between<number[]>(24, 8),
    borderColor: between<string[]>(COLOR_BLACK_12, COLOR_MAIN),
  };

  const close = () => {
    clear();
    setExpanded(false);
  };
  return (
    <View
      style={[styles.room, fullWidth && styles.fullWidth]}
      onLayout={({ nativeEvent }) => fullWidth && setRoomWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.box, look]}>
        {expanded ? (
          <TextField
            autoFocus
            value={text}
            onChangeText={setText}
            placeholder={hint}
            returnKeyType="search"
            containerStyle={styles.field}
            style={styles.input}
            renderOnRightSide={() => (
              <Touchable accessibilityLabel={t('labels.close')} hitSlop={hitSlop(15, 12, 15, 12)} onPress={close}>
                <CloseIcon color={COLOR_BLACK_60} />
              </Touchable>
            )}
          />
        ) : (
          <Touchable
            accessibilityLabel={hint}
            hitSlop={hitSlop(10, 13)}
            onPress={() => setExpanded(true)}
            style={styles.button}
          >
            <CenterView style={styles.icon}>
              <SearchIcon width={14} height={14} color={COLOR_BLACK_87} />
            </CenterView>
          </Touchable>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexShrink: 1 },
  fullWidth: { width: '100%' },
  box: {
    maxWidth: '100%',
    height: 36,
    borderWidth: 1,
    backgroundColor: COLOR_WHITE,
    justifyContent: 'center',
  },
  button: { alignSelf: 'flex-start', marginHorizontal: 12 },
  icon: { width: 24, height: 24 },
  field: { flexWrap: 'nowrap', minHeight: 34, borderWidth: 0, paddingVertical: 0 },
  // Fits into the closed box too: the browser would scroll it to show the cursor. Below 16 an iPhone's browser zooms in,
  // and stays so.
  input: { minWidth: 0, fontSize: 16, paddingVertical: 5 },
});
