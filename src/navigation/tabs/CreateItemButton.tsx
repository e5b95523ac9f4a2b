import type { ComponentProps } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FAB_PRIMARY_BUTTON_SIZE, PrimaryButton } from '@/ui/controls/floatingButtons';
import { useTabBarHeight } from './sizes';

const RADIUS = FAB_PRIMARY_BUTTON_SIZE / 2;

/** The round button in the middle of the tab bar, half of it above the bar. The create menu closes at the same place. */
export function CreateItemButton(props: ComponentProps<typeof PrimaryButton>) {
  const { left, right, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const barHeight = useTabBarHeight();
  const place = { bottom: bottom + barHeight - RADIUS, left: left + (width - left - right) / 2 - RADIUS };
  return <PrimaryButton activeOpacity={0.7} {...props} style={[place, props.style]} />;
}
