import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SencropLogo } from '@/ui/brand/illustrations/stations';
import { AppButton } from '@/ui/controls/buttons';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, CenterView, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_MAIN, COLOR_MAIN_12 } from '@/ui/theme';

/** What to check when Sencrop knows no station for an address. */
export function SencropConnectErrorScreen({ navigation, route }: ScreenProps<'SencropConnectError'>) {
  const { t } = useIntl();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        <SencropLogo width={128} height={128} viewBox="0 0 64 64" style={styles.logo} />
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('weatherStation.sencrop.connectError.title')}
        </AppText>
        <AppText style={styles.centred}>{t('weatherStation.sencrop.connectError.description')}</AppText>
        <Point number={1}>
          <AppText weight="bold">{route.params.email}</AppText> {t('weatherStation.sencrop.connectError.email')}
        </Point>
        <Point number={2}>{t('weatherStation.sencrop.connectError.access')}</Point>
        <AppButton onPress={navigation.goBack}>{t('weatherStation.sencrop.connectError.goBackButton')}</AppButton>
      </ScrollView>
    </SafeScreenContainer>
  );
}

const Point = ({ number, children }: { number: number; children: ReactNode }) => (
  <View style={styles.point}>
    <CenterView style={styles.badge}>
      <AppText weight="bold" style={styles.number}>
        {number}
      </AppText>
    </CenterView>
    <AppText style={styles.text}>{children}</AppText>
  </View>
);

const styles = StyleSheet.create({
  content: { padding: 24, gap: 16 },
  logo: { alignSelf: 'center' },
  title: { fontSize: 24, textAlign: 'center' },
  centred: { fontSize: 16, textAlign: 'center' },
  point: { flexDirection: 'row', gap: 12 },
  badge: { width: 24, height: 24, borderRadius: 12, backgroundColor: COLOR_MAIN_12 },
  number: { fontSize: 14, color: COLOR_MAIN },
  text: { flex: 1, fontSize: 16, lineHeight: 24 },
});
