import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { SECONDS_IN_MINUTE } from '@/lib/dates';
import { inputToNumber, numberToInput } from '@/lib/numbers';
import { OutlinedButton } from '@/ui/controls/buttons';
import { FormScreen } from '@/ui/FormScreen';
import { NumberField } from '@/ui/forms/record/NumberField';
import { finish } from '@/ui/forms/screens/InputScreenLayout';
import type { ScreenProps } from '@/ui/navigation';

export type IrrigationJobDurationParams = {
  /** Of the zone; none for all of them */
  name?: string;
  /** Seconds, like what is handed back */
  value?: number;
  onDone: (seconds: number) => void;
};

const OFFERED_MINUTES = [30, 60] as const;

/** For how long a zone is watered, in minutes */
export function IrrigationJobDurationScreen({ navigation, route }: ScreenProps<'IrrigationJobDuration'>) {
  const { t } = useIntl();
  const { name, value, onDone } = route.params;
  const [minutes, setMinutes] = useState(value ? numberToInput(value / SECONDS_IN_MINUTE) : '');
  const isKnown = minutes !== '' || !!value; // one that is taken out again is 0
  const submit = () => finish(navigation, () => onDone(Math.round(inputToNumber(minutes) * SECONDS_IN_MINUTE)));
  return (
    <FormScreen
      title={t('jobs.irrigationJobZonesDuration.setDuration')}
      subtitle={name}
      action={{ label: t('labels.save'), onPress: isKnown ? submit : undefined }}
    >
      <View style={styles.offers}>
        {OFFERED_MINUTES.map((offered) => (
          <OutlinedButton key={offered} onPress={() => setMinutes(String(offered))} style={styles.offer}>
            {t(`jobs.irrigationJobZonesDuration.${offered}Minutes`)}
          </OutlinedButton>
        ))}
      </View>
      <NumberField
        autoFocus
        label={t('jobs.irrigationJobZonesDuration.duration')}
        hint={t('jobs.irrigationJobZonesDuration.helpText')}
        value={minutes}
        warning={!isKnown}
        onChangeText={setMinutes}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  offers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 24 },
  offer: { marginRight: 0 },
});
