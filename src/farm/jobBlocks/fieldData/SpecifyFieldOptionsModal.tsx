import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { startEdits } from '@/core/graphql/startEdits';
import { useSave } from '@/core/graphql/useSave';
import type { ProductUnitEnum } from '@/core/schema/enums';
import { useChangeField } from '@/farm/fields/changes';
import { makeUpdateFieldInput } from '@/farm/fields/editing/inputs';
import { getAverageDistanceUnits } from '@/farm/fields/editing/units';
import { type FieldMeasure, getMissingMeasures } from '@/farm/jobDraft/doseBasis';
import { useJobStore } from '@/farm/jobDraft/store';
import type { DraftField } from '@/farm/jobDraft/types';
import { isLeafWallAreaBaseUnit } from '@/farm/products/units';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { pick } from '@/lib/records';
import { AppText } from '@/ui/AppText';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { Divider } from '@/ui/layout';
import { ModalButton, ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { readMeasures, type TypedMeasures } from './fieldMeasures';
import { getMissingDataTexts } from './missingDataTexts';

type FormProps = {
  fields: readonly DraftField[];
  /** Of the rate that needs to know more of each of them */
  unit: ProductUnitEnum | null;
  onRequestClose: () => void;
  onSaved?: () => void;
};

/** Asks for what a dose needs to know of fields, and no more. It is kept with the fields. */
export const SpecifyFieldOptionsModal = ({ visible, ...form }: FormProps & { visible: boolean }) => {
  const { t } = useIntl();
  return (
    <OverlayModal
      visible={visible}
      onRequestClose={form.onRequestClose}
      title={t(getMissingDataTexts(form.unit).title)}
      bodyStyle={null}
      hasOwnScroll
      keyboardAware
    >
      <MeasuresForm {...form} />
    </OverlayModal>
  );
};

const getMeasures = (field: Pick<DraftField, FieldMeasure>) =>
  pick(field, ['numberOfPlants', 'plantHeight', 'averageDistanceBetweenRows']);

function MeasuresForm({ fields, unit, onRequestClose, onSaved }: FormProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const changeField = useChangeField();
  const { save, saving } = useSave();
  const [typed, setTyped] = useState<TypedMeasures>({});
  const changes = readMeasures(fields, unit, typed, isImperialUnitSystem);
  const [edits] = useState(() => new Map(fields.map((field) => [field.id, startEdits(getMeasures(field))])));

  const submit = () =>
    save(
      () =>
        Promise.all(
          changes!.map(({ id, ...known }) =>
            changeField(id, (field) => ({
              ...makeUpdateFieldInput(field),
              ...edits.get(id)!(known, getMeasures(field)),
            })),
          ),
        ),
      'errors.updateField.message',
      (changed) => {
        changed.forEach(useJobStore.getState().updateField);
        onSaved?.();
        onRequestClose();
      },
    );
  return (
    <MarkedForm>
      {(missing) => (
        <>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
            <AppText>{t(getMissingDataTexts(unit).description)}</AppText>
            {fields.map((field, index) => (
              <View key={field.id}>
                {index > 0 && <Divider />}
                <View style={styles.field}>
                  <AppText weight="bold" style={styles.name}>
                    {field.name}
                  </AppText>
                  <View style={styles.inputs}>
                    {getMissingMeasures(field, unit).map((measure) => (
                      <MeasureInput
                        key={measure}
                        measure={measure}
                        fieldName={field.name}
                        hasLabel={isLeafWallAreaBaseUnit(unit)}
                        value={typed[field.id]?.[measure] ?? ''}
                        onChangeText={(text) =>
                          setTyped((held) => ({ ...held, [field.id]: { ...held[field.id], [measure]: text } }))
                        }
                      />
                    ))}
                  </View>
                </View>
              </View>
            ))}
          </ScrollView>
          <ModalButtons>
            <ModalCloseButton onPress={onRequestClose} disabled={saving} />
            <ModalButton onPress={submit} greyBecause={missing} busy={saving}>
              {t('labels.save')}
            </ModalButton>
          </ModalButtons>
        </>
      )}
    </MarkedForm>
  );
}

const LABELS = {
  numberOfPlants: 'fields.meta.totalPlants',
  plantHeight: 'fields.meta.canopyHeight',
  averageDistanceBetweenRows: 'fields.meta.rowDistance',
} as const;

type MeasureInputProps = Pick<InputOutlinedProps, 'value' | 'onChangeText'> & {
  measure: FieldMeasure;
  fieldName: string;
  /** Where the title of the dialog doesn't say what it is */
  hasLabel: boolean;
};

function MeasureInput({ measure, fieldName, hasLabel, ...input }: MeasureInputProps) {
  const { t } = useIntl();
  const distanceUnit = getAverageDistanceUnits(useLocation().isImperialUnitSystem);
  return (
    <InputOutlined
      {...input}
      dense
      warning={!(inputToNumber(input.value) > 0)}
      number={measure === 'numberOfPlants' ? 'whole' : 'decimal'}
      label={hasLabel ? t(LABELS[measure]) : undefined}
      accessibilityLabel={`${t(LABELS[measure])}, ${fieldName}`}
      hint={
        measure === 'numberOfPlants'
          ? t('jobs.jobSummary.sprayCalculator.specifyTreesCount.unit')
          : t('fields.meta.unitHint', { unit: t(`units.${distanceUnit}Full`) })
      }
      containerStyle={null}
    />
  );
}

const styles = StyleSheet.create({
  list: { padding: 24 },
  field: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  name: { flex: 2, minWidth: 0 },
  inputs: { flex: 3, gap: 16 },
});
