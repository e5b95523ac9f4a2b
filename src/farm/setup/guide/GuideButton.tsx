import type { StyleProp, ViewStyle } from 'react-native';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGuideButtonStore, useLocationPermissions } from '@/core/currentFarm';
import { GuideButtonSwitcherComponents } from './cards';
import { SwipeableWrapper } from './SwipeableWrapper';
import { useRenderButtonType } from './useRenderButtonType';

/**
 * Points whoever runs the farm to its next useful step. Swiped away, it comes back with another farm or the app's next
 * start.
 */
export function GuideButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const { canManageFarm } = useLocationPermissions();
  const { isButtonHidden, hideButton } = useGuideButtonStore();
  const { width } = useWindowDimensions();
  const { left, right } = useSafeAreaInsets();
  const type = useRenderButtonType({ skip: !canManageFarm || isButtonHidden });
  if (!type) return null;
  const Card = GuideButtonSwitcherComponents[type];
  return (
    <SwipeableWrapper containerWidth={width - left - right} containerStyles={style} onSwipeLeft={hideButton}>
      <Card />
    </SwipeableWrapper>
  );
}
