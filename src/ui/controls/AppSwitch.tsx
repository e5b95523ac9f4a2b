import type { ComponentProps } from 'react';
import { Platform, Switch } from 'react-native';
import { COLOR_BLACK_38, COLOR_MAIN, COLOR_MAIN_38 } from '../theme';
import { FingerRoom } from '../touch/FingerRoom';

const colors = Platform.select({
  ios: { trackColor: { true: COLOR_MAIN, false: '#b2b2c0' } },
  web: { trackColor: { true: COLOR_MAIN_38, false: COLOR_BLACK_38 }, activeThumbColor: COLOR_MAIN },
  default: {}, // Android's switch takes the colours of the system
});

/** Turns something on or off at once. Give it an `accessibilityLabel`: its words stand beside it. */
export const AppSwitch = (props: ComponentProps<typeof Switch>) => (
  <FingerRoom>
    <Switch {...colors} {...props} />
  </FingerRoom>
);
