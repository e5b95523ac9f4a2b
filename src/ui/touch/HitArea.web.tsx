import { type Insets, View } from 'react-native';

export type HitAreaProps = { slop?: Insets | number | null };

/**
 * The browser knows no `hitSlop`: an invisible child that reaches beyond its touchable takes the presses there.
 * Children drawn after it lie over it.
 */
export function HitArea({ slop }: HitAreaProps) {
  if (!slop) return null;
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}
