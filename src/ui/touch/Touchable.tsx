import type { ComponentProps } from 'react';
import { Pressable, TouchableOpacity } from 'react-native';
import { getChosenState } from './chosen';
import { HitArea } from './HitArea';

export type TouchableProps = ComponentProps<typeof TouchableOpacity> & {
  /** Shown behind the content while pressed. Without it the whole content fades. */
  underlayColor?: string;
};

/** What every button stands on: a button for screen readers, with a pressed look and a touch area that also widens in the browser. */
export function Touchable({ underlayColor, style, children, ...rest }: TouchableProps) {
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
