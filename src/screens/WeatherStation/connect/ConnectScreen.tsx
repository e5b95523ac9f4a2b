import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { WeatherStationTypeEnum } from '@/core/schema/enums';
import { type StationAccess, useStationAccess } from '@/farm/weather/access';
import { WebLink } from '@/farm/weather/WebLink';
import { useIntl } from '@/i18n';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { AppText } from '@/ui/AppText';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { FormScreen } from '@/ui/FormScreen';
import { type ScreenProps, useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_60, COLOR_DANGER } from '@/ui/theme';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { StationHeading, StationPage } from '../StationPage';
import { CONNECT_FORMS, CONNECT_WEATHER_STATION_SCREENS, type ConnectRoute } from './providers';

/** Gives the farm access to the grower's own account at one provider, or takes it away. */
export function ConnectScreen({ route }: ScreenProps<ConnectRoute>) {
  const { t } = useIntl();
  const isShown = (type: WeatherStationTypeEnum) => CONNECT_WEATHER_STATION_SCREENS[type] === route.name;
  const type = Object.values(WeatherStationTypeEnum).find(isShown)!;
  const { texts } = CONNECT_FORMS[type];
  const access = useStationAccess(type);
  if (access.stored) return <ConnectForm {...access} type={type} stored={access.stored} />;
  return (
    <StationPage title={t(`${texts}.headerTitle`)} provider={type} heading={t(`${texts}.subTitle`)}>
      <ScreenLoader title={t('labels.loading')} error={access.error} onRetry={access.refetch} />
    </StationPage>
  );
}

type ConnectFormProps = Pick<ReturnType<typeof useStationAccess>, 'connect' | 'disconnect'> & {
  type: WeatherStationTypeEnum;
  stored: StationAccess[];
};

function ConnectForm({ type, stored, connect, disconnect }: ConnectFormProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { saving, save } = useSave();
  const tellSaved = useTellSaved();
  const { texts, steps, link, inputs, failure } = CONNECT_FORMS[type];
  const [values, setValues] = useState(stored[0]?.values ?? inputs.map(() => ''));
  useFormGuard(values);
  const isConnected = stored.length > 0;

  const tryToConnect = async () => {
    try {
      return { leftover: await connect(values), isUnknown: false };
    } catch (error) {
      // Sencrop doesn't know the address, or was not told to let us in: that takes more words than an alert has.
      if (type === WeatherStationTypeEnum.Sencrop && CombinedGraphQLErrors.is(error)) return { isUnknown: true };
      throw error;
    }
  };
  const submit = () =>
    void save(tryToConnect, failure, ({ isUnknown, leftover }) => {
      if (isUnknown) return navigation.navigate('SencropConnectError', { email: values[0] });
      tellSaved(t(`${texts}.subTitle`)); // the station may stand beyond the map's edge
      navigation.navigate('Main', { screen: 'Fields' });
      if (leftover) throw leftover;
    });
  const remove = () => void save(disconnect, failure, () => navigation.navigate('WeatherStationsSettings'));

  return (
    <FormScreen
      title={t(`${texts}.headerTitle`)}
      action={{ label: t('labels.connect'), onPress: submit }}
      actionAtFoot
      contentStyle={styles.content}
    >
      <StationHeading provider={type}>{t(`${texts}.subTitle`)}</StationHeading>
      <AppText style={styles.text}>{t(`${texts}.description`)}</AppText>
      <View style={styles.steps}>
        {steps.map((step, index) => (
          <AppText key={step} style={styles.text}>
            {t(step)}
            {index === 0 && link && <WebLink url={t(link.url)}>{t(link.title)}</WebLink>}
          </AppText>
        ))}
      </View>
      {isConnected && <AppText style={styles.warning}>{t(`${texts}.warning`)}</AppText>}
      <View style={styles.inputs}>
        {inputs.map(({ label, isSecret, isEmail }, index) => (
          <InputOutlined
            key={label}
            label={t(label)}
            value={values[index]}
            required
            onChangeText={(text) => setValues(values.map((value, at) => (at === index ? text : value)))}
            secureTextEntry={isSecret}
            keyboardType={isEmail ? 'email-address' : undefined}
            autoCapitalize="none"
            autoCorrect={false}
            containerStyle={null}
          />
        ))}
      </View>
      <AppText style={styles.consent}>{t(`${texts}.connectDescription`)}</AppText>
      {isConnected && (
        <OutlinedPrimaryButton disabled={saving} onPress={remove}>
          {t('labels.disconnect')}
        </OutlinedPrimaryButton>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  text: { fontSize: 14, lineHeight: 20 },
  steps: { gap: 8 },
  warning: { fontSize: 12, color: COLOR_DANGER },
  inputs: { gap: 24, marginTop: 8 },
  consent: { fontSize: 12, color: COLOR_BLACK_60 },
});
