import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { CloseSmallIcon } from '../../icons';
import { COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable } from '../../touch/Touchable';

type SelectedItemProps = Omit<ComponentProps<typeof View>, 'children'> & {
  children: ReactNode;
  /** Handed back on removal. */
  value?: string;
  /** Without it the chip is a plain label. */
  onRemove?: (value: string) => void;
};

/** The chip of one chosen value. */
export function SelectedItem({ value = '', children, onRemove, style, ...rest }: SelectedItemProps) {
  const { t } = useIntl();
  return (
    <View {...rest} style={[styles.chip, style]}>
      <AppText style={styles.text}>{children}</AppText>
      {onRemove && (
        <Touchable
          accessibilityLabel={`${t('labels.delete')} ${typeof children === 'string' ? children : value}`}
          hitSlop={hitSlop(4, 10)}
          onPress={() => onRemove(value)}
          style={styles.remove}
        >
          <CloseSmallIcon color={COLOR_WHITE} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: 24,
    paddingVertical: 2,
    marginVertical: 4,
    marginRight: 8,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: COLOR_MAIN,
  },
  text: { flexShrink: 1, minWidth: 0, lineHeight: 20, color: COLOR_WHITE },
  remove: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
});
