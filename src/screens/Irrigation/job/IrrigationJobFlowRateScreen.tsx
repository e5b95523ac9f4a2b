import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFlowRateUnit } from '@/farm/irrigation/flowRate';
import { FlowRateUnitEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import { NumberField } from '@/ui/forms/record/NumberField';
import type { ScreenProps } from '@/ui/navigation';
import type { PlannedZone } from './plan';

export type IrrigationJobFlowRateParams = {
  jobIrrigationZones: readonly PlannedZone[];
  /** Is given the zones with their new rates, and leaves the screen. */
  onSubmit: (zones: readonly PlannedZone[]) => void;
};

/** What runs through the valve of each zone */
export function IrrigationJobFlowRateScreen({ route }: ScreenProps<'IrrigationJobFlowRate'>) {
  const { t } = useIntl();
  const { jobIrrigationZones, onSubmit } = route.params;
  const [typed, setTyped] = useState(() =>
    jobIrrigationZones.map(({ irrigationZone }) => String(irrigationZone.valve?.flowRate ?? '')),
  );
  const submit = () =>
    onSubmit(
      jobIrrigationZones.map((zone, index) => {
        const { valve } = zone.irrigationZone;
        const flowRate = inputToNumber(typed[index]);
        return valve ? { ...zone, irrigationZone: { ...zone.irrigationZone, valve: { ...valve, flowRate } } } : zone;
      }),
    );
  return (
    <FormScreen modal title={t('jobs.selectField.title')} action={{ label: t('labels.save'), onPress: submit }}>
      {jobIrrigationZones.map(({ irrigationZone: { id, name, valve } }, index) => {
        const isInGallons = getFlowRateUnit(valve, false) === FlowRateUnitEnum.GALLON_PER_HOUR;
        return (
          <View key={id}>
            <AppText weight="bold" style={styles.name}>
              {name}
            </AppText>
            <NumberField
              label={t(isInGallons ? 'units.gallon/hoursShort' : 'units.liters/hoursShort')}
              value={typed[index]}
              onChangeText={(text) => setTyped(typed.map((one, place) => (place === index ? text : one)))}
            />
          </View>
        );
      })}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ name: { marginBottom: 12, fontSize: 16 } });
