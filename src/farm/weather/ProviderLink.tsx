import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { WEATHER_STATION_LINKS } from './providers';
import { WebLink } from './WebLink';

type ProviderLinkProps = ComponentProps<typeof AppText> & { type: WeatherStationTypeEnum };

/** Whoever wants to know more about a station finds it with its provider. */
export function ProviderLink({ type, style, ...rest }: ProviderLinkProps) {
  const { t } = useIntl();
  return (
    <AppText {...rest} style={[styles.line, style]}>
      {t('weatherStation.sensorInfo.goTo')}
      <WebLink url={WEATHER_STATION_LINKS[type]}>{t(`weatherStation.sensorInfo.goLink.${type}.title`)}</WebLink>{' '}
      {t('weatherStation.sensorInfo.forMoreDetails')}
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { fontSize: 14, textAlign: 'center', color: COLOR_BLACK_60 } });
