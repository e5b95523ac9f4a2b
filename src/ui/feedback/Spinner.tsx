import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR_NEUTRAL_60 } from '../theme';

export const Spinner = (props: ComponentProps<typeof ActivityIndicator>) => (
  <ActivityIndicator size="large" color={COLOR_NEUTRAL_60} {...props} />
);
