import { ScrollView, StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useGetConnectedWeatherStationProviders } from '@/farm/weather/access';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { CONNECT_WEATHER_STATION_SCREENS } from '../connect/providers';
import { ProviderRow } from '../ProviderRow';
import { makeProviderSections, type ProviderItem } from './logic';

/** The makers of weather stations: those that the farm is connected to, and what it can have of them */
export function WeatherStationsSettingsScreen() {
  const { t } = useIntl();
  const { country } = useLocation();
  const { providers, error, refetch } = useGetConnectedWeatherStationProviders();
  const sections = providers && makeProviderSections(providers, country);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('weatherStation.settingsScreen.title')} />
      {sections ? (
        <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
          <Section title={t('weatherStation.settingsScreen.connectedStations')} items={sections.connected} />
          <Section title={t('weatherStation.settingsScreen.availableStations')} items={sections.available} />
        </ScrollView>
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

function Section({ title, items }: { title: string; items: ProviderItem[] }) {
  if (items.length === 0) return null;
  return (
    <>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {items.map((item) => (
        <Provider key={item.type} {...item} />
      ))}
    </>
  );
}

function Provider({ type, canOrder, connect }: ProviderItem) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { country } = useLocation();
  const texts = `weatherStation.settingsScreen.availableProviders.${type}` as const;
  return (
    <ProviderRow
      type={type}
      title={t(`${texts}.title`)}
      description={t(`${texts}.description`)}
      secondary={
        canOrder && {
          label: t('labels.order'),
          onPress: () => navigation.navigate('OrderWeatherProducts', { weatherStationType: type, country }),
        }
      }
      primary={
        connect && {
          label: t(connect),
          onPress: () => navigation.navigate(CONNECT_WEATHER_STATION_SCREENS[type]),
        }
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  title: { marginTop: 24, marginHorizontal: 16, fontSize: 16 },
});
