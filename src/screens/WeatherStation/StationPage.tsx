import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WEATHER_STATION_ICON } from '@/farm/weather/providers';
import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';

type StationPageProps = {
  /** In the header */
  title?: string;
  /** The maker of whom the page speaks, and the page's own title beside his mark */
  provider: WeatherStationTypeEnum;
  heading: string;
  children: ReactNode;
};

/** Whatever there is to read or fill in about one maker's stations */
export function StationPage({ title, provider, heading, children }: StationPageProps) {
  const Logo = WEATHER_STATION_ICON[provider];
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={title} hasBottomBorder />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <Logo width={64} height={64} />
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {heading}
          </AppText>
        </View>
        {children}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 32, gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, fontSize: 24 },
});
