import { StyleSheet, View } from 'react-native';
import { useLocationQuery } from '@/core/currentFarm';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useProfile } from '@/core/profile';
import { useCreateOrderWeatherStation } from '@/farm/weather/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { StationHeading } from '../StationPage';
import { findMissing, makeFirstOrder, type OrderForm } from './logic';

/** Where the invoice for a station goes. */
export function WeatherLinkOrderScreen({ navigation, route }: ScreenProps<'WeatherLinkOrder'>) {
  const { t } = useIntl();
  const profile = useProfile();
  const farm = useLocationQuery().data?.location;
  const { values: form, change, save } = useNewRecord(() => makeFirstOrder(profile, farm));
  const sendOrder = useCreateOrderWeatherStation();
  const submit = () =>
    void save(
      (key) => sendOrder({ ...form, ...route.params }, key),
      'errors.createOrderWeatherStation.message',
      () => navigation.replace('WeatherLinkOrderConfirm'), // a step back to the form would order a second station
    );

  const missing = findMissing(form);
  const input = (name: keyof OrderForm, more?: InputOutlinedProps) => (
    <InputOutlined
      label={t(`weatherStation.order.placeholders.${name === 'vatNumber' ? 'VAT' : name}`)}
      value={form[name]}
      warning={missing[name]}
      onChangeText={(text) => change({ [name]: text })}
      {...more}
    />
  );
  return (
    <FormScreen
      title={t('weatherStation.order.headerTitle')}
      action={{ label: t('weatherStation.order.button'), onPress: submit }}
      actionAtFoot
    >
      <StationHeading provider="WEATHER_LINK">{t('weatherStation.order.title')}</StationHeading>
      <AppText style={styles.tip}>{t('weatherStation.order.tip')}</AppText>
      {input('fullName')}
      {input('businessName')}
      {input('address')}
      <View style={styles.row}>
        <View style={styles.zip}>{input('zipCode')}</View>
        <View style={styles.city}>{input('city')}</View>
      </View>
      {input('email', {
        keyboardType: 'email-address',
        autoCapitalize: 'none',
        autoComplete: 'email',
        invalid: form.email !== '' && missing.email,
      })}
      {input('vatNumber')}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  tip: { marginVertical: 24, fontSize: 14 },
  row: { flexDirection: 'row', gap: 12 },
  zip: { flex: 1 },
  city: { flex: 2 },
});
