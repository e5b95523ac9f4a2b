import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { ChevronRightIcon } from './icons';
import { Divider } from './layout';
import { COLOR_BLACK_60 } from './theme';
import { Touchable, type TouchableProps } from './touch/Touchable';

/** A row that leads somewhere, with any content */
export const BaseItem = ({ children, style, ...rest }: TouchableProps) => (
  <>
    <Touchable {...rest} style={[styles.row, style]}>
      <View style={styles.content}>{children}</View>
      <ChevronRightIcon color={COLOR_BLACK_60} />
    </Touchable>
    <Divider />
  </>
);

type CommonBaseItemProps = Omit<TouchableProps, 'children'> & {
  label: string;
  description?: string;
  /** Follows the label on its line. */
  appendLabelRight?: ReactNode;
};

/** The same with a label, and what it means below */
export const CommonBaseItem = ({ label, description, appendLabelRight, style, ...rest }: CommonBaseItemProps) => (
  <BaseItem {...rest} style={[rest.disabled && styles.disabled, style]}>
    <View style={styles.line}>
      <AppText weight="bold" style={styles.label}>
        {label}
      </AppText>
      {appendLabelRight}
    </View>
    {!!description && <AppText style={styles.description}>{description}</AppText>}
  </BaseItem>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 80,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  content: { flex: 1, gap: 4 },
  disabled: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, fontSize: 16 },
  description: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
