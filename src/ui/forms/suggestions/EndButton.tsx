import { StyleSheet, View } from 'react-native';
import { ChevronDownIcon, ChevronUpIcon, CloseSmallIcon } from '../../icons';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable } from '../../touch/Touchable';
import { keepFocus } from '../keepFocus';

const ARROW_HIT_SLOP = hitSlop(20, 12, 20, 0);
const icons = { open: ChevronUpIcon, closed: ChevronDownIcon, clear: CloseSmallIcon };

type EndButtonProps = { kind: keyof typeof icons; onPress: () => void };

/** At the right end of a field with suggestions: opens and closes its list, or clears its choice. */
export function EndButton({ kind, onPress }: EndButtonProps) {
  const Icon = icons[kind];
  return (
    <View {...keepFocus}>
      <Touchable hitSlop={ARROW_HIT_SLOP} onPress={onPress} style={styles.button}>
        <Icon color="#757589" />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginLeft: 16, marginRight: 4 } });
