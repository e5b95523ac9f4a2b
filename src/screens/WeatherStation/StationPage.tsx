import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import { WEATHER_STATION_ICON } from '@/farm/weather/providers';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';

/** What a page or form is about, beside the mark of the station's maker */
export function StationHeading({ provider, children }: { provider: WeatherStationTypeEnum; children: string }) {
  const Logo = WEATHER_STATION_ICON[provider];
  return (
    <View style={styles.heading}>
      <Logo width={64} height={64} />
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {children}
      </AppText>
    </View>
  );
}

type StationPageProps = { title: string; provider: WeatherStationTypeEnum; heading: string; children: ReactNode };

/** Something to read about one maker's stations */
export const StationPage = ({ title, provider, heading, children }: StationPageProps) => (
  <SafeScreenContainer top={false}>
    <AppHeader title={title} />
    <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
      <StationHeading provider={provider}>{heading}</StationHeading>
      {children}
    </ScrollView>
  </SafeScreenContainer>
);

const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 32, gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, fontSize: 24 },
});
