import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ActionButton, type ActionButtonProps, AppButton, type ButtonProps, isGrey } from './buttons';
import {
  COLOR_BLACK_12,
  COLOR_BLACK_38,
  COLOR_GRAY,
  COLOR_MAIN,
  COLOR_MAIN_12,
  COLOR_PRIMARY_50,
  COLOR_WHITE,
  COLOR_WHITE_90,
  FONT_MAIN_BOLD,
} from '../theme';
import { COLUMN, COLUMN_WIDTH } from '../layout';
import { hitSlop } from '../touch/hitSlop';

const FOOTER_BUTTON_CONTAINER_HEIGHT = 113;
const FOOTER_BUTTON_STACKED_HEIGHT = 190;
const FOOTER_BUTTON_GAP = 16;
const FOOTER_BUTTON_GAP_NARROW = 8;
const FOOTER_BUTTON_STACKED_GAP = 70;
const FOOTER_ACTION_BUTTON_HEIGHT = 44;
/** Offered to screens that align something with the footer's button. */
export const FOOTER_ACTION_BUTTON_PADDING = 24;

const PADDING = 16;
/** Of the column that is read and filled in above the bar */
const LINE_WIDTH = COLUMN_WIDTH - 2 * PADDING;
const half = (gap: number) => ({ flex: 1, maxWidth: (LINE_WIDTH - gap) / 2, marginHorizontal: 0 });

const pinned = { position: 'absolute', right: 0, bottom: 0, left: 0 } as const;
const bar = {
  height: FOOTER_BUTTON_CONTAINER_HEIGHT,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: COLOR_WHITE_90,
} as const;
const rowBar = { ...bar, flexDirection: 'row', gap: FOOTER_BUTTON_GAP } as const;
const narrowRowBar = { ...bar, flexDirection: 'row', gap: FOOTER_BUTTON_GAP_NARROW } as const;
const stackedBar = {
  ...bar,
  height: FOOTER_BUTTON_STACKED_HEIGHT,
  gap: FOOTER_BUTTON_STACKED_GAP,
  marginHorizontal: 16,
} as const;
const button = { paddingVertical: 13, paddingHorizontal: 24, marginHorizontal: 'auto' } as const;
const label = { fontSize: 18, fontFamily: FONT_MAIN_BOLD } as const;

export const footerStyles = StyleSheet.create({
  container: { ...bar, ...pinned },
  containerRow: { ...rowBar, ...pinned, paddingHorizontal: 16, borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  containerRowNarrow: { ...narrowRowBar, ...pinned, paddingHorizontal: 16 },
  containerRowWide: { ...rowBar, ...pinned, marginHorizontal: 16 },
  containerStacked: { ...stackedBar, ...pinned },
  stackedRow: { flexDirection: 'row', gap: FOOTER_BUTTON_GAP, width: '100%', maxWidth: LINE_WIDTH },
  containerInline: bar,
  containerRowInline: { ...rowBar, marginHorizontal: 16 },
  containerRowNarrowInline: { ...narrowRowBar, marginHorizontal: 16 },
  containerStackedInline: stackedBar,
  scrollViewWithFooter: { paddingBottom: FOOTER_BUTTON_CONTAINER_HEIGHT },
  scrollViewWithFooterAndFabButtons: { paddingBottom: 180 },
  scrollViewWithStackedFooter: { paddingBottom: FOOTER_BUTTON_STACKED_HEIGHT },
  primaryButton: { ...button, backgroundColor: COLOR_MAIN, borderWidth: 1, borderColor: COLOR_MAIN },
  primaryButtonDisabled: { backgroundColor: COLOR_GRAY, borderColor: COLOR_GRAY },
  primaryButtonText: { ...label, color: COLOR_WHITE },
  primaryButtonTextDisabled: { color: COLOR_BLACK_38 },
  secondaryButton: { ...button, backgroundColor: COLOR_WHITE, borderWidth: 1, borderColor: COLOR_BLACK_12 },
  secondaryButtonText: { ...label, color: COLOR_PRIMARY_50 },
  fullWidth: half(FOOTER_BUTTON_GAP),
  fullWidthNarrow: half(FOOTER_BUTTON_GAP_NARROW),
});

type FooterButtonDescription = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  greyBecause?: string;
  /** What it has begun still runs. */
  busy?: boolean;
  testID?: string;
  /** Drawn in place of the label. */
  content?: ReactNode;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
};

const bars = {
  single: [footerStyles.container, footerStyles.containerInline],
  row: [footerStyles.containerRow, footerStyles.containerRowInline],
  'row-narrow': [footerStyles.containerRowNarrow, footerStyles.containerRowNarrowInline],
  stacked: [footerStyles.containerStacked, footerStyles.containerStackedInline],
};

type FooterButtonsProps = {
  primary?: FooterButtonDescription;
  secondary?: FooterButtonDescription;
  variant?: keyof typeof bars;
  /** Stands in the flow of its parent instead of being pinned over its bottom. */
  inline?: boolean;
  /** Drawn in place of both buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * The bar with the last word of a screen. Pinned, it lies over the content: give the scrolling view
 * `footerStyles.scrollViewWithFooter`, so that its end can be scrolled above the bar.
 */
export function FooterButtons({
  primary,
  secondary,
  variant = secondary ? 'row' : 'single',
  inline = false,
  children,
  style,
  testID,
}: FooterButtonsProps) {
  const rowWidth = variant === 'row-narrow' ? footerStyles.fullWidthNarrow : footerStyles.fullWidth;
  const width = variant !== 'single' && rowWidth;
  return (
    <View style={[bars[variant][inline ? 1 : 0], style]} testID={testID}>
      {children ?? (
        <>
          {secondary && (
            <DescribedButton
              {...secondary}
              buttonStyle={[footerStyles.secondaryButton, width, secondary.buttonStyle]}
              buttonTextStyle={[footerStyles.secondaryButtonText, secondary.buttonTextStyle]}
            />
          )}
          {primary && (
            <DescribedButton
              {...primary}
              disabledStyle={null}
              buttonStyle={[
                footerStyles.primaryButton,
                isGrey(primary) && footerStyles.primaryButtonDisabled,
                width,
                primary.buttonStyle,
              ]}
              buttonTextStyle={[
                footerStyles.primaryButtonText,
                isGrey(primary) && footerStyles.primaryButtonTextDisabled,
                primary.buttonTextStyle,
              ]}
            />
          )}
        </>
      )}
    </View>
  );
}

const DescribedButton = ({
  label,
  buttonStyle,
  buttonTextStyle,
  ...rest
}: FooterButtonDescription & Pick<ActionButtonProps, 'disabledStyle'>) => (
  <ActionButton {...rest} style={buttonStyle} textStyle={buttonTextStyle}>
    {label}
  </ActionButton>
);

/** Offered to screens with a stacked bar: one of its rows */
export const FooterButtonRow = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View {...rest} style={[footerStyles.stackedRow, style]} />
);

/** The last row of a screen, below what scrolls. Its buttons, `FooterBarButton`, share the width of the column above. */
export const FooterBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    <View style={[COLUMN, styles.barRow]}>{children}</View>
  </View>
);

export const FooterBarButton = (props: Omit<FooterButtonProps, 'style'>) => (
  <FooterButton {...props} style={styles.barButton} />
);

type FooterButtonProps = ButtonProps & { secondary?: boolean; small?: boolean };

/** A filled or outlined action for the bars that screens build themselves. */
export const FooterButton = ({ secondary = false, small = false, style, ...rest }: FooterButtonProps) => (
  <AppButton
    hitSlop={small ? hitSlop(7, 0) : undefined}
    underlayColor={secondary ? COLOR_MAIN_12 : undefined}
    textStyle={[secondary && styles.secondaryLabel, small && styles.smallLabel]}
    {...rest}
    style={[styles.framed, secondary && styles.secondary, small && styles.small, style]}
  />
);

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  barRow: { flexDirection: 'row', flexWrap: 'wrap', gap: FOOTER_BUTTON_GAP_NARROW, padding: PADDING },
  barButton: {
    flexGrow: 1,
    flexBasis: 72,
    minHeight: FOOTER_ACTION_BUTTON_HEIGHT,
    paddingVertical: 0,
    paddingHorizontal: 4,
  },
  framed: { borderWidth: 1, borderColor: COLOR_MAIN },
  secondary: { backgroundColor: COLOR_WHITE },
  secondaryLabel: { color: COLOR_MAIN },
  small: { marginTop: 8, paddingVertical: 6 },
  smallLabel: { fontSize: 14 },
});
