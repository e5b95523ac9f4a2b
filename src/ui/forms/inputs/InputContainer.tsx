import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { AppText, BAR_TEXT } from '../../AppText';
import { COLOR_BLACK_38, COLOR_BLACK_60, COLOR_BLACK_87, COLOR_DANGER, COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { missingLook, useMissingLook } from '../missingChoice';
import { getFrameHeight, getLabelPlacement, LABEL_PADDING_HORIZONTAL, LABEL_SCALE_FACTOR } from './labelPlacement';
import { useMarkedInput } from './markedInputs';

/** What is kept free behind a label, so that a long one ends inside the frame */
const LABEL_END = 26;

/** A long label gets a little smaller before it is cut. */
const FITTED = { adjustsFontSizeToFit: true, minimumFontScale: 0.75 } as const;

type LabelProps = {
  children: string;
  active?: boolean;
  disabled?: boolean;
  floating?: boolean;
  frameHeight: number;
  /** Of what stands at the end of the frame */
  appendWidth: number;
};

export type InputContainerProps = ComponentProps<typeof View> & {
  /** The field has the focus, or its options are open. */
  active?: boolean;
  dense?: boolean;
  disabled?: boolean;
  invalid?: boolean;
  /** What was typed can't be read. Until it is corrected, the form around can't be saved. */
  unreadable?: boolean;
  /** Something is missing. Until it is there, the form around can't be saved. */
  warning?: boolean;
  label?: string;
  /** What the field is called where it has no label */
  name?: string;
  labelFloating?: boolean;
  hint?: string;
  /** At the end of the frame: a unit, or what the field opens. A label that rests ends before it. */
  append?: ReactNode;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The frame of every form field: its label rests inside like a placeholder, and floats onto the edge once there is a value. */
export function InputContainer({
  active = false,
  dense = false,
  disabled = false,
  invalid: isInvalid = false,
  unreadable = false,
  warning = false,
  label,
  name,
  labelFloating = false,
  hint,
  append,
  style,
  containerStyle,
  children,
  ...rest
}: InputContainerProps) {
  const [appendWidth, setAppendWidth] = useState(0);
  const minHeight = getFrameHeight(dense, useWindowDimensions().fontScale);
  const invalid = isInvalid || unreadable;
  const lookAround = useMissingLook();
  const container = useRef<View>(null);
  useMarkedInput(container, label || name, invalid || warning, unreadable || warning);
  return (
    <View ref={container} style={containerStyle}>
      <View style={[styles.ring, invalid && styles.invalidRing]}>
        <View
          {...rest}
          style={[
            styles.frame,
            { minHeight },
            warning ? missingLook : lookAround,
            active && styles.active,
            invalid && styles.invalid,
            disabled && styles.disabled,
            style,
          ]}
        >
          {children}
          {!!append && (
            <View onLayout={({ nativeEvent }) => setAppendWidth(nativeEvent.layout.width)} style={styles.append}>
              {append}
            </View>
          )}
        </View>
      </View>
      {!!label && (
        <FloatingLabel
          active={active}
          frameHeight={minHeight}
          disabled={disabled}
          floating={labelFloating}
          appendWidth={appendWidth}
        >
          {label}
        </FloatingLabel>
      )}
      {!!hint && (
        <AppText style={[styles.hint, active && styles.activeText, disabled && styles.disabledText]}>{hint}</AppText>
      )}
    </View>
  );
}

function FloatingLabel({ children, active, disabled, floating = false, frameHeight, appendWidth }: LabelProps) {
  const [size, setSize] = useState<LayoutRectangle>();
  const [moves, setMoves] = useState(false);
  const { scale, translateX, translateY } = getLabelPlacement(size ?? { width: 0, height: 0 }, floating, frameHeight);
  return (
    <View style={[styles.labelRow, { right: floating ? LABEL_END : LABEL_END + appendWidth }]}>
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => {
          setSize(layout);
          // A field that is drawn filled shows its label in place, without motion.
          if (!moves) requestAnimationFrame(() => setMoves(true));
        }}
        style={[
          styles.label,
          floating && styles.floatingLabel,
          {
            opacity: size ? 1 : 0,
            transform: [{ scale }, { translateX }, { translateY }],
            transitionProperty: 'transform',
            transitionDuration: moves ? 150 : 0,
            transitionTimingFunction: cubicBezier(0.4, 0, 0.2, 1),
          },
        ]}
      >
        <AppText
          {...FITTED}
          {...(floating && BAR_TEXT)}
          numberOfLines={1}
          style={[
            styles.labelText,
            floating && styles.floatingText,
            active && styles.activeText,
            disabled && styles.disabledText,
          ]}
        >
          {children}
        </AppText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { padding: 1, borderRadius: 9 },
  invalidRing: { backgroundColor: COLOR_DANGER }, // twice as thick: its colour alone resembles that of the focus
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: COLOR_BLACK_38,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  active: { borderColor: COLOR_MAIN },
  invalid: { borderColor: COLOR_DANGER },
  disabled: { opacity: 0.5 },
  append: { flexShrink: 1 },
  hint: { marginTop: 2, fontSize: 12, color: COLOR_BLACK_60 },
  labelRow: { position: 'absolute', top: 0, left: 0, flexDirection: 'row', pointerEvents: 'none' },
  label: { flexShrink: 1, paddingHorizontal: LABEL_PADDING_HORIZONTAL },
  // Drawn smaller: measured in its own size, it has that much more room. Its row must not grow with it, for the browser
  // pushes a form sideways that holds something wider.
  floatingLabel: { flexShrink: 0, maxWidth: `${100 / LABEL_SCALE_FACTOR}%`, backgroundColor: COLOR_WHITE },
  labelText: { fontSize: 16, color: COLOR_BLACK_60 },
  floatingText: { color: COLOR_BLACK_87 },
  activeText: { color: COLOR_MAIN },
  disabledText: { color: COLOR_BLACK_38 },
});
