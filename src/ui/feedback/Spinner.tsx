import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';
import { useIntl } from '@/i18n';
import { COLOR_NEUTRAL_60 } from '../theme';

export function Spinner(props: ComponentProps<typeof ActivityIndicator>) {
  const { t } = useIntl();
  return (
    <ActivityIndicator accessibilityLabel={t('labels.loading')} size="large" color={COLOR_NEUTRAL_60} {...props} />
  );
}
