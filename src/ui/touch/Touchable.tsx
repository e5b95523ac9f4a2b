import type { ComponentProps } from 'react';
import { Pressable, TouchableOpacity } from 'react-native';
import { showAlert } from '@/platform/alert';
import { getChosenState } from './chosen';
import { useGreyButton } from './greyButton';
import { HitArea } from './HitArea';

export type TouchableProps = ComponentProps<typeof TouchableOpacity> & {
  /** Shown behind the content while pressed. Without it the whole content fades. */
  underlayColor?: string;
  /**
   * Why it can't be pressed yet, in a sentence. As long as there is one it reads as disabled, and a press says it. It is
   * drawn grey by whoever draws it.
   */
  greyBecause?: string;
  /** Says it in another way than with an alert. */
  onGreyPress?: () => void;
};

/** What every button stands on: a button for screen readers, with a pressed look and a touch area that also widens in the browser. */
export function Touchable({
  underlayColor,
  greyBecause,
  onGreyPress = greyBecause ? () => showAlert(greyBecause) : undefined,
  style,
  children,
  ...touchable
}: TouchableProps) {
  const saysWhy = onGreyPress !== undefined && (touchable.disabled || greyBecause !== undefined);
  const ref = useGreyButton(saysWhy, touchable.ref);
  const rest = saysWhy ? { ...touchable, ref, disabled: false, onPress: onGreyPress } : { ...touchable, ref };
  const content = (
    <>
      <HitArea slop={rest.hitSlop} />
      {children}
    </>
  );
  if (!underlayColor)
    return (
      <TouchableOpacity accessibilityRole="button" {...rest} {...getChosenState(rest)} style={style}>
        {content}
      </TouchableOpacity>
    );
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      {...getChosenState(rest)}
      style={({ pressed }) => [style, pressed && { backgroundColor: underlayColor }]}
    >
      {content}
    </Pressable>
  );
}
