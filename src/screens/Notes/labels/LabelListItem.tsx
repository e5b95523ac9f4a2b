import { StyleSheet, TextInput, View } from 'react-native';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { type Label, useReadLabel, useUpdateLabelHandler } from '@/farm/notes/labels/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { askToConfirm } from '@/ui/askToConfirm';
import { tellMissing } from '@/ui/forms/missing';
import { plainInput } from '@/ui/forms/plainInput';
import { CheckmarkSmallIcon, EditIcon, TagIcon, TrashIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { isTaken, readNewName } from './logic';

type LabelFormProps = {
  label: Label;
  /** The names of the others */
  others: readonly string[];
  disabled: boolean;
  /** Is given the steps of the save. */
  onSave: (steps: () => Promise<unknown>) => void;
  onDelete: () => void;
  onClose: () => void;
};
type LabelListItemProps = LabelFormProps & { editing: boolean; onEdit: () => void };

/** A label that can be renamed in its row */
export function LabelListItem({ editing, onEdit, ...form }: LabelListItemProps) {
  const { t } = useIntl();
  const { label, disabled } = form;
  if (editing) return <LabelForm {...form} />;
  return (
    <Touchable
      accessibilityLabel={`${t('labels.edit')} ${label.name}`}
      disabled={disabled}
      onPress={onEdit}
      style={[styles.row, styles.padded, disabled && styles.disabled]}
    >
      <TagIcon color={COLOR_BLACK_60} />
      <AppText style={styles.name}>{label.name}</AppText>
      <EditIcon color={COLOR_BLACK_60} />
    </Touchable>
  );
}

/** Lives as long as the row is open: it begins with what is stored. */
function LabelForm({ label, others, disabled, onSave, onDelete, onClose }: LabelFormProps) {
  const { t } = useIntl();
  const readLabel = useReadLabel();
  const updateLabel = useUpdateLabelHandler();
  const { values, change, saveLatest } = useEditedRecord(
    label,
    () => readLabel(label.id),
    ({ name }) => ({ name }),
  );
  const name = readNewName(values.name, others);
  const canSave = name !== null && !disabled;
  const submit = () => {
    if (!canSave) return;
    if (name === label.name) onClose();
    else onSave(() => saveLatest(() => updateLabel({ labelId: label.id, name })));
  };
  return (
    <>
      <Divider />
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={`${t('labels.delete')} ${label.name}`}
          disabled={disabled}
          onPress={() => askToConfirm('deleteLabel', onDelete)}
          style={[styles.button, disabled && styles.disabled]}
        >
          <TrashIcon color={COLOR_BLACK_60} />
        </Touchable>
        <View style={styles.column}>
          <TextInput
            autoFocus
            value={values.name}
            onChangeText={(typed) => change({ name: typed })}
            onSubmitEditing={submit}
            placeholder={t('farmLabels.enterLabel')}
            placeholderTextColor={COLOR_BLACK_60}
            returnKeyType="done"
            style={[plainInput, styles.input]}
          />
          {isTaken(values.name, others) && <AppText style={styles.error}>{t('farmLabels.duplicateName')}</AppText>}
        </View>
        <Touchable
          accessibilityLabel={t('labels.save')}
          disabled={disabled}
          greyBecause={
            isTaken(values.name, others)
              ? t('farmLabels.duplicateName')
              : tellMissing([name === null && t('labels.name')])
          }
          onPress={submit}
          style={[styles.button, !canSave && styles.disabled]}
        >
          <CheckmarkSmallIcon color={COLOR_MAIN} />
        </Touchable>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  padded: { gap: 16, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 16 },
  disabled: { opacity: 0.4 },
  button: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  column: { flex: 1 },
  input: { paddingVertical: 8, fontSize: 16, color: COLOR_BLACK_87 },
  error: { fontSize: 12, color: COLOR_MAIN },
});
