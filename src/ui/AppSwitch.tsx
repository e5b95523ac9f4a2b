import type { ComponentProps } from 'react';
import { Platform, Switch } from 'react-native';
import { COLOR_MAIN, COLOR_WHITE } from './theme';

/** Android's own switch takes the colours of the system. */
const colors = Platform.OS !== 'android' && { trackColor: { true: COLOR_MAIN, false: '#b2b2c0' } };
const browserColors = Platform.OS === 'web' && { activeThumbColor: COLOR_WHITE, thumbColor: COLOR_WHITE };

/** Turns something on or off at once. Give it an `accessibilityLabel`: its words stand beside it. */
export const AppSwitch = (props: ComponentProps<typeof Switch>) => <Switch {...colors} {...browserColors} {...props} />;
