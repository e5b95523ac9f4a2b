import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { CheckCircleFilledIcon } from '@/ui/icons';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_MAIN } from '@/ui/theme';
import { StationPage } from '../StationPage';

const STEPS = ['stepOne', 'stepTwo', 'stepThree', 'stepFour'] as const;

/** What happens after an order */
export function WeatherLinkOrderConfirmScreen({ navigation }: ScreenProps<'WeatherLinkOrderConfirm'>) {
  const { t } = useIntl();
  return (
    <StationPage
      title={t('weatherStation.orderConfirm.headerTitle')}
      provider="WEATHER_LINK"
      heading={t('weatherStation.orderConfirm.title')}
    >
      <AppText style={styles.text}>{t('weatherStation.orderConfirm.description')}</AppText>
      <View>
        {STEPS.map((step, index) => (
          <View key={step} style={styles.step}>
            <View style={styles.timeline}>
              <CheckCircleFilledIcon />
              {index < STEPS.length - 1 && <View style={styles.line} />}
            </View>
            <AppText style={[styles.text, styles.stepText]}>{t(`weatherStation.orderConfirm.${step}`)}</AppText>
          </View>
        ))}
      </View>
      <AppText style={styles.text}>{t('weatherStation.orderConfirm.anyQuestions')}</AppText>
      <AppButton onPress={() => navigation.navigate('WeatherStationsSettings')}>
        {t('weatherStation.orderConfirm.button')}
      </AppButton>
    </StationPage>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24 },
  step: { flexDirection: 'row', gap: 12 },
  timeline: { alignItems: 'center' },
  line: { flex: 1, width: 2, backgroundColor: COLOR_MAIN },
  stepText: { flex: 1, paddingBottom: 24 },
});
