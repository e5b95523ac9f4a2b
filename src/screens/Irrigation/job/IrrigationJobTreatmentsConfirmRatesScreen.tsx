import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { JobTypeEnum } from '@/core/schema/enums';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import type { PlannedProduct } from './plan';
import { useStep } from './useStep';

/** How much of each product goes with the water */
export function IrrigationJobTreatmentsConfirmRatesScreen({
  route,
}: ScreenProps<'IrrigationJobTreatmentsConfirmRates'>) {
  const { t } = useIntl();
  const [entries, setEntries] = useState(() =>
    (route.params.treatments ?? []).map((entry) => ({ ...entry, typed: String(entry.amount ?? '') })),
  );
  useFormGuard(entries);
  const change = (id: string, changes: Partial<PlannedProduct & { typed: string }>) =>
    setEntries(entries.map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));
  const treatments = entries.map(({ typed, ...entry }) => ({ ...entry, amount: inputToNumber(typed) }));
  const { label, onPress } = useStep('IrrigationJobTreatmentsConfirmRates', route.params)({ treatments });
  return (
    <FormScreen
      title={t('jobs.configureTreatment.title')}
      subtitle={t('jobs.irrigationJobTreatments.confirmRate')}
      action={{ label, onPress }}
    >
      {entries.map(({ id, originalProduct, typed, unit }) => (
        <View key={id}>
          <AppText weight="bold" style={styles.name}>
            {originalProduct.name}
          </AppText>
          <View style={sideBySide.row}>
            <NumberField
              label={t('jobs.quantityPlaceholder')}
              value={typed}
              onChangeText={(text) => change(id, { typed: text })}
              containerStyle={sideBySide.short}
            />
            <View style={sideBySide.unit}>
              <ProductUnitPicker
                jobType={JobTypeEnum.IrrigateFertigate}
                value={unit}
                onChange={(picked) => change(id, { unit: picked })}
              />
            </View>
          </View>
        </View>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ name: { marginBottom: 12, fontSize: 16 } });
