import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '../AppText';
import { useMissingLook } from '../forms/missingChoice';
import { CloseMediumIcon, type Icon } from '../icons';
import { CenterView } from '../layout';
import {
  COLOR_BLACK,
  COLOR_BLACK_12,
  COLOR_BLACK_38,
  COLOR_BLACK_87,
  COLOR_BORDER,
  COLOR_MAIN,
  COLOR_MAIN_70,
  COLOR_PEACH,
  COLOR_WHITE,
  COLOR_WHITE_70,
} from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { TouchableComponent, type TouchableComponentProps } from '../touch/TouchableComponent';

type ChipBaseProps = ComponentProps<typeof View> & { active?: boolean; peachCheap?: boolean };

/** The bare pill. */
const ChipBase = ({ active, peachCheap = false, style, ...rest }: ChipBaseProps) => (
  <View {...rest} style={[styles.pill, useMissingLook(), active && styles.active, peachCheap && styles.peach, style]} />
);

type TouchableChipProps = Omit<TouchableComponentProps, 'children'> & { active?: boolean; children?: string };

/** A pill to pick a value with. */
export const TouchableChip = ({ active = false, children, ...rest }: TouchableChipProps) => (
  <TouchableComponent useForeground hitSlop={hitSlop(4)} aria-selected={active} {...rest} style={styles.touchable}>
    <ChipBase active={active} style={rest.disabled && styles.disabled}>
      <AppText style={[styles.label, active && styles.activeLabel]}>{children}</AppText>
    </ChipBase>
  </TouchableComponent>
);

type CloseableChipProps = {
  active?: boolean;
  children?: string;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  hideCloseButton?: boolean;
  peachCheap?: boolean;
};

/** A pill for something picked, with a mark that takes it away again. */
export function CloseableChip({
  active = false,
  children,
  onClose,
  style,
  disabled,
  hideCloseButton,
  peachCheap = false,
}: CloseableChipProps) {
  const { t } = useIntl();
  const canClose = !disabled && !hideCloseButton;
  return (
    <ChipBase
      active={active}
      peachCheap={peachCheap}
      style={[styles.closeable, canClose && styles.withMark, disabled && styles.disabled, style]}
    >
      <AppText
        numberOfLines={1}
        style={[styles.label, styles.cutLabel, active && styles.activeLabel, peachCheap && styles.peachLabel]}
      >
        {children}
      </AppText>
      {canClose && (
        <Touchable onPress={onClose} hitSlop={hitSlop(9, 8)} accessibilityLabel={`${t('labels.delete')} ${children}`}>
          <CenterView style={styles.mark}>
            <CloseMediumIcon color={active && !peachCheap ? COLOR_WHITE_70 : COLOR_BLACK_87} />
          </CenterView>
        </Touchable>
      )}
    </ChipBase>
  );
}

type FilterChipProps = Omit<TouchableProps, 'children' | 'style'> & {
  children?: ReactNode;
  active?: boolean;
  /** Points to what the chip opens. */
  Arrow?: Icon;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A pill above a list that narrows it. */
export function FilterChip({ active = false, Arrow, children, style, textStyle, ...rest }: FilterChipProps) {
  const color = rest.disabled ? COLOR_BLACK_38 : active ? COLOR_MAIN : COLOR_BLACK_87;
  return (
    <Touchable
      activeOpacity={0.6}
      hitSlop={hitSlop(5, 4)}
      {...rest}
      style={[styles.filter, Arrow && styles.withArrow, active && styles.activeFilter, style]}
    >
      <AppText {...BAR_TEXT} numberOfLines={1} adjustsFontSizeToFit style={[styles.filterText, { color }, textStyle]}>
        {children}
      </AppText>
      {Arrow && <Arrow color={color} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: COLOR_BORDER,
    backgroundColor: COLOR_WHITE,
  },
  active: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN },
  peach: { borderTopColor: COLOR_PEACH, borderBottomColor: COLOR_PEACH, backgroundColor: COLOR_PEACH },
  touchable: { marginTop: 8, marginRight: 8, borderRadius: 24 },
  disabled: { opacity: 0.6 },
  label: { fontSize: 14 },
  activeLabel: { color: COLOR_WHITE },
  peachLabel: { color: COLOR_BLACK },
  cutLabel: { flexShrink: 1 },
  closeable: { flexGrow: 0, flexShrink: 1, marginTop: 8, marginRight: 8 },
  withMark: { paddingRight: 4 },
  mark: { width: 24, height: 24 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 34,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  withArrow: { paddingRight: 8 },
  activeFilter: { borderColor: COLOR_MAIN_70, backgroundColor: '#f7e8e3' },
  filterText: { flexShrink: 1, fontSize: 14 },
});
