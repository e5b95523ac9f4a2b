import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '../AppText';
import { useMissingLook } from '../forms/missingChoice';
import { AddIcon, ChevronDownIcon, ChevronUpIcon, MinusIcon, TrashNewIcon } from '../icons';
import { CenterView } from '../layout';
import {
  COLOR_BLACK_12,
  COLOR_BLACK_60,
  COLOR_BLACK_87,
  COLOR_MAIN,
  COLOR_NEUTRAL_100,
  COLOR_NEUTRAL_70,
  COLOR_WHITE,
} from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { noteNewFront } from '../touch/newFront';
import { Touchable, type TouchableProps } from '../touch/Touchable';

type Look = {
  box: ViewStyle;
  label?: TextStyle;
  disabled?: ViewStyle;
  /** Shown behind the label while pressed. Without it the whole button fades. */
  underlayColor?: string;
  /**
   * Low buttons reach beyond their edges: a finger needs 44 points. They fill the gap around them and go no further, or
   * they would take the presses of a neighbour.
   */
  hitSlop?: TouchableProps['hitSlop'];
};

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const outlined = { borderWidth: 1, borderColor: COLOR_BLACK_12 };
const smallMainLabel = { fontSize: 14, lineHeight: 24, color: COLOR_MAIN };

const looks = {
  app: {
    box: { ...centred, backgroundColor: COLOR_MAIN, borderRadius: 4, paddingVertical: 12, paddingHorizontal: 24 },
    label: { fontSize: 16, color: COLOR_WHITE },
    disabled: { opacity: 0.4 },
    underlayColor: '#bf3f1d',
    hitSlop: hitSlop(1, 0),
  },
  outlined: {
    box: {
      ...row,
      ...outlined,
      maxWidth: '100%',
      minHeight: 32,
      borderRadius: 16,
      paddingHorizontal: 12,
      marginRight: 'auto',
    },
    label: { flexShrink: 1, fontSize: 14, color: COLOR_BLACK_87 },
    disabled: { opacity: 0.5 },
    hitSlop: hitSlop(7, 0),
  },
  expand: {
    box: row,
    label: { fontSize: 14, color: COLOR_MAIN, marginRight: 2 },
    hitSlop: hitSlop(13, 8),
  },
  light: {
    box: { ...centred, borderRadius: 6, paddingVertical: 8, paddingHorizontal: 16 },
    label: { fontSize: 16, color: COLOR_MAIN },
    disabled: { opacity: 0.4 },
    hitSlop: hitSlop(7, 0),
  },
  action: {
    box: {
      ...row,
      ...outlined,
      justifyContent: 'center',
      maxWidth: '100%',
      borderRadius: 6,
      paddingVertical: 4,
      paddingHorizontal: 12,
    },
    label: { ...smallMainLabel, flexShrink: 1 },
    hitSlop: hitSlop(5, 0),
  },
  outlinedPrimary: {
    box: { ...centred, ...outlined, borderRadius: 6, paddingVertical: 4, paddingHorizontal: 24 },
    label: smallMainLabel,
    disabled: { opacity: 0.4 },
    underlayColor: COLOR_WHITE,
    hitSlop: hitSlop(6, 0),
  },
  remove: {
    box: { ...centred, width: 40, height: 40 },
    disabled: { opacity: 0.4 },
    hitSlop: hitSlop(2),
  },
} satisfies Record<string, Look>;

export type ButtonProps = Omit<TouchableProps, 'children'> & {
  children?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  /** What it has begun still runs: it keeps its colour, turns a spinner in place of its label, and takes no press. */
  busy?: boolean;
};

export const isGrey = ({ disabled = false, greyBecause }: Pick<ButtonProps, 'disabled' | 'greyBecause'>) =>
  disabled || Boolean(greyBecause);

type BaseProps = ButtonProps & { look: Look; prepend?: ReactNode; append?: ReactNode };

const Button = ({
  look,
  prepend,
  append,
  children,
  style,
  textStyle,
  underlayColor,
  busy = false,
  disabled: isResting,
  greyBecause,
  onGreyPress,
  ...rest
}: BaseProps) => {
  const disabled = isGrey({ disabled: isResting, greyBecause });
  const underlay = underlayColor || look.underlayColor;
  return (
    <Touchable
      hitSlop={look.hitSlop}
      {...rest}
      disabled={disabled || busy}
      {...(!busy && { greyBecause, onGreyPress })}
      aria-busy={busy || undefined}
      underlayColor={underlay && disabled ? COLOR_BLACK_12 : underlay}
      style={[look.box, disabled && look.disabled, style]}
    >
      {prepend}
      {children != null && children !== '' && (
        <AppText
          weight="bold"
          {...BAR_TEXT}
          adjustsFontSizeToFit
          style={[styles.label, look.label, textStyle, busy && styles.hiddenLabel]}
        >
          {children}
        </AppText>
      )}
      {append}
      {busy && (
        <ActivityIndicator
          aria-hidden // the button says that it is busy
          color={StyleSheet.flatten([look.label, textStyle]).color}
          style={styles.spinner}
        />
      )}
    </Touchable>
  );
};

/** The main action of a screen or dialog. */
export const AppButton = (props: ButtonProps) => <Button look={looks.app} {...props} />;

type OutlinedButtonProps = ButtonProps & {
  /** Drawn before the label. */
  prepend?: ReactNode;
  /** Drawn after the label. */
  append?: ReactNode;
};

/** A small pill for the actions of lists and forms, at the start of its line. */
export const OutlinedButton = (props: OutlinedButtonProps) => (
  <Button look={looks.outlined} {...props} style={[useMissingLook(), props.style]} />
);

export const AddButton = (props: OutlinedButtonProps) => (
  <OutlinedButton
    prepend={<AddIcon color={isGrey(props) ? COLOR_BLACK_60 : COLOR_MAIN} style={styles.addIcon} />}
    {...props}
  />
);

/** A round minus */
export function DeleteButton({ style, ...rest }: OutlinedButtonProps) {
  const { t } = useIntl();
  return (
    <OutlinedButton
      accessibilityLabel={t('labels.delete')}
      prepend={<MinusIcon color={isGrey(rest) ? COLOR_BLACK_60 : '#d81414'} />}
      hitSlop={hitSlop(9)}
      {...rest}
      style={[styles.deleteButton, style]}
    />
  );
}

type ExpandButtonProps = Omit<ButtonProps, 'children'> & {
  expanded?: boolean;
  expandText?: string;
  collapseText?: string;
  iconStyle?: StyleProp<ViewStyle>;
  hasIcon?: boolean;
};

/** Opens and closes a block; the caller keeps whether it is open. */
export function ExpandButton({
  expanded = false,
  expandText,
  collapseText,
  iconStyle,
  hasIcon = true,
  ...rest
}: ExpandButtonProps) {
  const Chevron = expanded ? ChevronUpIcon : ChevronDownIcon;
  const chevron = (
    <CenterView style={[styles.chevron, iconStyle]}>
      <Chevron color={COLOR_MAIN} />
    </CenterView>
  );
  return (
    <Button look={looks.expand} aria-expanded={expanded} {...rest} append={hasIcon && chevron}>
      {expanded ? collapseText : expandText}
    </Button>
  );
}

/** A text action without a frame. */
export const LightButton = (props: ButtonProps) => <Button look={looks.light} {...props} />;

export type ActionButtonProps = ButtonProps & {
  /** Drawn before the label. */
  appendLeft?: ReactNode;
  /** Drawn in place of everything else, such as a spinner. */
  content?: ReactNode;
  /** Covers the caller's own look while disabled; null leaves that as it is. */
  disabledStyle?: StyleProp<ViewStyle>;
};

/** The framed action of forms, and the body of each footer button. */
export const ActionButton = ({
  appendLeft,
  content,
  disabledStyle = styles.disabledAction,
  children,
  style,
  textStyle,
  ...rest
}: ActionButtonProps) => (
  <Button
    look={looks.action}
    {...rest}
    prepend={content || appendLeft}
    style={[style, isGrey(rest) && disabledStyle]}
    textStyle={[isGrey(rest) && styles.disabledActionLabel, textStyle]}
  >
    {content ? undefined : children}
  </Button>
);

export const OutlinedPrimaryButton = (props: ButtonProps) => <Button look={looks.outlinedPrimary} {...props} />;

/** A trash can beside a removable row */
export function NewRemoveButton({ onPress, ...props }: Omit<ButtonProps, 'children' | 'textStyle'>) {
  const { t } = useIntl();
  const remove: ButtonProps['onPress'] = (event) => {
    noteNewFront(); // the next row moves up, with its own button under the thumb
    onPress?.(event);
  };
  return (
    <Button
      look={looks.remove}
      accessibilityLabel={t('labels.delete')}
      activeOpacity={0.4}
      {...props}
      onPress={remove}
      prepend={<TrashNewIcon />}
    />
  );
}

const styles = StyleSheet.create({
  label: { textAlign: 'center' },
  hiddenLabel: { opacity: 0 }, // it keeps the button as wide as it was
  spinner: { position: 'absolute', inset: 0 },
  addIcon: { marginRight: 6 },
  deleteButton: { width: 28, height: 28, minHeight: 28, paddingHorizontal: 0, justifyContent: 'center' },
  chevron: { width: 18, height: 18 },
  disabledAction: { backgroundColor: COLOR_NEUTRAL_70 },
  disabledActionLabel: { color: COLOR_NEUTRAL_100 },
});
