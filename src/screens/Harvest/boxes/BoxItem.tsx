import { StyleSheet, View } from 'react-native';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { type Box, useReadBox, useUpdateBox } from '@/farm/harvests/boxes/data';
import { type BoxDraft, findMissing, makeBoxInput } from '@/farm/harvests/boxes/logic';
import { formatCategoryName } from '@/farm/fields/crops';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { askToConfirm } from '@/ui/askToConfirm';
import { FooterButton } from '@/ui/controls/footerButtons';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLOR_BLACK_60 } from '@/ui/theme';

type BoxFormProps = {
  box: Box;
  disabled: boolean;
  /** Is given the steps of the save. */
  onSave: (steps: () => Promise<unknown>) => void;
  onDelete: () => void;
};
type BoxItemProps = BoxFormProps & { editing: boolean; toggleEditing: () => void };

/** A box that can be changed in its row */
export function BoxItem({ editing, toggleEditing, ...form }: BoxItemProps) {
  const { t } = useIntl();
  const { name, varietyCategory, size, unit } = form.box;
  return (
    <SettingsItem
      isRecord
      label={name || formatCategoryName(varietyCategory)}
      editing={editing}
      toggleEditing={toggleEditing}
      disabled={form.disabled}
    >
      {editing ? (
        <BoxForm {...form} />
      ) : (
        <AppText style={styles.size}>
          {`${separateNumber(size)} ${t('units.unitBox', { unit: t(`units.${unit as 'kg' | 'lbs'}`) })}`}
        </AppText>
      )}
    </SettingsItem>
  );
}

const toDraft = ({ name, size }: Box): BoxDraft => ({ name: name ?? '', size: String(size) });

/** Crop and unit stay as they are, also when the farm weighs in another unit by now. */
const makeInput = (draft: BoxDraft, { unit, varietyCategory }: Box) => {
  const input = makeBoxInput(draft, unit);
  return input && { ...input, ...(varietyCategory && { categoryId: varietyCategory.id }) };
};

/** Lives as long as the row is open: it begins with what is stored. */
function BoxForm({ box, disabled, onSave, onDelete }: BoxFormProps) {
  const { t } = useIntl();
  const readBox = useReadBox();
  const updateBox = useUpdateBox();
  const { values: draft, change, saveLatest } = useEditedRecord(box, () => readBox(box.id), toDraft);
  const missing = findMissing(draft);
  const submit = () =>
    saveLatest((values, latest) => updateBox({ boxId: box.id, boxInput: makeInput(values, latest)! }));
  return (
    <MarkedForm>
      {(reason) => (
        <View style={styles.form}>
          <InputOutlined
            label={t('profile.boxSizes.name')}
            value={draft.name}
            warning={missing.name}
            onChangeText={(name) => change({ name })}
          />
          <InputOutlined
            label={t('profile.boxSizes.label')}
            hint={t('units.unitBox', { unit: t(`units.${box.unit as 'kg' | 'lbs'}Full`) })}
            number="decimal"
            value={draft.size}
            warning={missing.size}
            onChangeText={(size) => change({ size })}
          />
          <View style={styles.buttons}>
            <FooterButton small disabled={disabled} greyBecause={reason} onPress={() => onSave(submit)}>
              {t('labels.save')}
            </FooterButton>
            <FooterButton small secondary disabled={disabled} onPress={() => askToConfirm('deleteBox', onDelete)}>
              {t('labels.delete')}
            </FooterButton>
          </View>
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  size: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  form: { paddingTop: 8 },
  buttons: { flexDirection: 'row', gap: 16 },
});
