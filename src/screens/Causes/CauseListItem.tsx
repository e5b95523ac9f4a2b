import { StyleSheet, View } from 'react-native';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { type Cause, useReadCause, useUpdateCauseHandler } from '@/farm/causes/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SaveOrDelete } from '@/ui/forms/record/SaveOrDelete';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { CauseTypeChips } from './CauseTypeChips';
import { type CauseDraft, findMissing, makeCauseInput } from './logic';

type CauseFormProps = {
  cause: Cause;
  disabled: boolean;
  /** Is given the steps of the save. */
  onSave: (steps: () => Promise<unknown>) => void;
  onDelete: (causeId: string) => void;
};
type CauseListItemProps = CauseFormProps & {
  editing: boolean;
  toggleEditing: (causeId: string) => void;
  hideIcon: boolean;
};

/** A cause that can be changed in its row */
export function CauseListItem({ cause, editing, toggleEditing, hideIcon, ...form }: CauseListItemProps) {
  const { t } = useIntl();
  return (
    <SettingsItem
      isRecord
      label={cause.name}
      editing={editing}
      toggleEditing={() => toggleEditing(cause.id)}
      disabled={form.disabled}
      hideIcon={hideIcon}
    >
      {editing ? (
        <CauseForm cause={cause} {...form} />
      ) : (
        <AppText style={styles.type}>{cause.type && t(`causes.type.${cause.type}`)}</AppText>
      )}
    </SettingsItem>
  );
}

const toDraft = ({ name, type, description }: Cause): CauseDraft => ({ name, type, description: description ?? '' });

/** Lives as long as the row is open: it begins with what is stored. */
function CauseForm({ cause, disabled, onSave, onDelete }: CauseFormProps) {
  const { t } = useIntl();
  const readCause = useReadCause();
  const updateCause = useUpdateCauseHandler();
  const { values: draft, change, saveLatest } = useEditedRecord(cause, () => readCause(cause.id), toDraft);
  const missing = findMissing(draft);
  const submit = () => saveLatest((latest) => updateCause(cause.id, makeCauseInput(latest)!));
  return (
    <MarkedForm>
      {(reason) => (
        <View style={styles.form}>
          <InputOutlined
            label={t('causes.form.name')}
            value={draft.name}
            warning={missing.name}
            onChangeText={(name) => change({ name })}
          />
          <MarkedArea name={t('causes.form.causeType')} isMissing={missing.type} style={styles.types}>
            <AppText weight="bold">{t('causes.form.causeType')}</AppText>
            <CauseTypeChips value={draft.type} onChange={(type) => change({ type })} />
          </MarkedArea>
          <InputOutlined
            multiline
            label={t('causes.form.description')}
            value={draft.description}
            onChangeText={(description) => change({ description })}
          />
          <SaveOrDelete
            disabled={disabled}
            greyBecause={reason}
            onSave={() => onSave(submit)}
            question="deleteCause"
            onDelete={() => onDelete(cause.id)}
          />
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  type: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  form: { paddingTop: 8 },
  types: { marginBottom: 24 },
});
