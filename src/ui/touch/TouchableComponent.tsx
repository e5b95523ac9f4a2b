import type { FC } from 'react';
import { Touchable, type TouchableProps } from './Touchable';

export type TouchableComponentProps = TouchableProps & {
  /** Android: draws the ripple over the content instead of behind it. */
  useForeground?: boolean;
};

/** The platform's own press feedback: a ripple on Android, dimming elsewhere. */
export const TouchableComponent: FC<TouchableComponentProps> = Touchable;
