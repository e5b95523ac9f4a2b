import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { ChevronDownIcon, ChevronUpIcon, CloseSmallIcon } from '../../icons';
import { COLOR_FIELD_MARK } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable } from '../../touch/Touchable';
import { keepFocus } from '../keepFocus';

const kinds = {
  open: { Icon: ChevronUpIcon, label: 'labels.collapse' },
  closed: { Icon: ChevronDownIcon, label: 'labels.showAll' },
  clear: { Icon: CloseSmallIcon, label: 'labels.reset' },
} as const;

type EndButtonProps = { kind: keyof typeof kinds; onPress: () => void };

/** At the right end of a field with suggestions: opens and closes its list, or clears its choice. */
export function EndButton({ kind, onPress }: EndButtonProps) {
  const { t } = useIntl();
  const { Icon, label } = kinds[kind];
  return (
    <View {...keepFocus}>
      <Touchable accessibilityLabel={t(label)} hitSlop={ARROW_HIT_SLOP} onPress={onPress} style={styles.button}>
        <Icon color={COLOR_FIELD_MARK} />
      </Touchable>
    </View>
  );
}

const ARROW_HIT_SLOP = hitSlop(20, 12, 20, 16);

const styles = StyleSheet.create({
  button: { width: 18, marginLeft: 16, marginRight: 4, alignItems: 'center' },
});
