import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { writeFlowRateUnit } from '@/farm/irrigation/flowRate';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import { NumberField } from '@/ui/forms/record/NumberField';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import type { PlannedZone } from './plan';

export type IrrigationJobFlowRateParams = {
  jobIrrigationZones: readonly PlannedZone[];
  /** Is given the zones with what runs through their valves now, and leaves the screen. */
  onSubmit: (zones: PlannedZone[]) => unknown;
};

/** How much water runs through the valve of each zone */
export function IrrigationJobFlowRateScreen({ route }: ScreenProps<'IrrigationJobFlowRate'>) {
  const { t } = useIntl();
  const { jobIrrigationZones, onSubmit } = route.params;
  const [typed, setTyped] = useState<Readonly<Record<string, string>>>({}); // by the ids of their zones
  useFormGuard(typed);
  const { save } = useSave();
  const zones = jobIrrigationZones.map((zone): PlannedZone => {
    const { id, valve } = zone.irrigationZone;
    if (!valve || typed[id] === undefined) return zone;
    return {
      ...zone,
      irrigationZone: { ...zone.irrigationZone, valve: { ...valve, flowRate: inputToNumber(typed[id]) } },
    };
  });
  // As part of a save: then the screen can be left without a question.
  const submit = () =>
    save(
      async () => zones,
      'errors.updateValve.message',
      (changed) => onSubmit(changed),
    );
  return (
    <FormScreen modal title={t('jobs.selectField.title')} action={{ label: t('labels.save'), onPress: submit }}>
      {jobIrrigationZones.map(({ irrigationZone: { id, name, valve } }) => {
        const unit = writeFlowRateUnit(valve, t);
        return (
          <View key={id}>
            <AppText weight="bold" style={styles.name}>
              {name}
            </AppText>
            <NumberField
              label={unit}
              accessibilityLabel={`${name}, ${unit}`}
              disabled={!valve}
              value={typed[id] ?? String(valve?.flowRate ?? '')}
              onChangeText={(text) => setTyped({ ...typed, [id]: text })}
            />
          </View>
        );
      })}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ name: { marginBottom: 12, fontSize: 16 } });
