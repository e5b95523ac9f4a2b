import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { OptionalDetailInputs } from '@/farm/fieldForm/details/OptionalDetailInputs';
import { type FieldValues, useFieldEdit } from '@/farm/fieldForm/data';
import { getOptionalDetailValues, type OptionalDetailKey } from '@/farm/fields/editing/optionalDetails';
import { leafWallAreaCalculation } from '@/farm/fields/editing/units';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { AppButton, OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { MarkedForm } from '@/ui/forms/MarkedForm';

type DetailEditorProps = {
  field: Field;
  keys: readonly OptionalDetailKey[];
  saving: boolean;
  /** Runs the save, and closes the editor once it is stored. */
  onSave: (saveField: () => Promise<Field>) => void;
};

/** The inputs of one row. Only what is touched here is changed; what was typed stays until it is stored. */
export function DetailEditor({ field: held, keys, saving, onSave }: DetailEditorProps) {
  const { t } = useIntl();
  const { field, values, change, saveField } = useFieldEdit(held, keys.join());
  const stored = getOptionalDetailValues(field, useLocation().isImperialUnitSystem);
  const isLayout = keys.length > 1;
  const reset = () =>
    change(Object.fromEntries(keys.map((key) => [key, isLayout ? stored[key] : ''])) as Partial<FieldValues>);
  return (
    <MarkedForm>
      {(missing) => (
        <View style={styles.inputs}>
          {keys.map((key) => {
            const Input = OptionalDetailInputs[key];
            const value =
              key === 'leafWallArea'
                ? leafWallAreaCalculation(values.plantHeight, values.rowDistance, field.areaSize)
                : values[key];
            return <Input key={key} value={value} disabled={saving} onChange={(typed) => change({ [key]: typed })} />;
          })}
          <View style={styles.buttons}>
            <AppButton busy={saving} greyBecause={missing} onPress={() => onSave(saveField)}>
              {t('labels.save')}
            </AppButton>
            <OutlinedPrimaryButton disabled={saving} onPress={reset}>
              {t('labels.reset')}
            </OutlinedPrimaryButton>
          </View>
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  inputs: { gap: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
});
