import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useProfile } from '@/core/profile';
import { type CustomJobType, useEditCustomJobType, useReadCustomJobType } from '@/farm/jobs/customTypes/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SaveOrDelete } from '@/ui/forms/record/SaveOrDelete';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLOR_BLACK_60, COLOR_BLUE } from '@/ui/theme';
import { CustomJobTypeFields } from './CustomJobTypeFields';
import { type CustomJobTypeDraft, makeCustomJobTypeInput } from './logic';

type CustomJobTypeFormProps = {
  data: CustomJobType;
  disabled: boolean;
  /** Is given the steps of the save. */
  onSave: (steps: () => Promise<unknown>) => void;
  onDelete: () => void;
};
type CustomJobTypeListItemProps = CustomJobTypeFormProps & { editing: boolean; toggleEditing: () => void };

/** A kind of work that can be changed in its row */
export function CustomJobTypeListItem({ editing, toggleEditing, ...form }: CustomJobTypeListItemProps) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { name, description, companyCustomJobId, author } = form.data;
  const isOwn = author?.id === useProfile().id;
  return (
    <SettingsItem
      isRecord
      label={name}
      editing={editing}
      toggleEditing={toggleEditing}
      disabled={form.disabled}
      hideIcon={!!companyCustomJobId || !(canManageFarm || isOwn)}
      prepend={!!companyCustomJobId && <AppText style={styles.company}>{t('customJobTypes.enterpriseLabel')}</AppText>}
    >
      {editing ? (
        <CustomJobTypeForm {...form} />
      ) : (
        !!description && (
          <AppText numberOfLines={2} style={styles.description}>
            {description}
          </AppText>
        )
      )}
    </SettingsItem>
  );
}

const toDraft = ({ name, description, isTrackingEnabled }: CustomJobType): CustomJobTypeDraft => ({
  name,
  description: description ?? '',
  isTrackingEnabled: isTrackingEnabled ?? true,
});

/** Lives as long as the row is open: it begins with what is stored, and what was typed there before. */
function CustomJobTypeForm({ data, disabled, onSave, onDelete }: CustomJobTypeFormProps) {
  const readType = useReadCustomJobType();
  const editType = useEditCustomJobType();
  const { values, change, saveLatest } = useEditedRecord(data, () => readType(data.id), toDraft);
  const submit = () => saveLatest((latest) => editType(data.id, makeCustomJobTypeInput(latest)));
  return (
    <MarkedForm>
      {(missing) => (
        <View style={styles.form}>
          <CustomJobTypeFields draft={values} onChange={change} />
          <SaveOrDelete
            disabled={disabled}
            greyBecause={missing}
            onSave={() => onSave(submit)}
            question="deleteCustomJobType"
            onDelete={onDelete}
            style={styles.buttons}
          />
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  company: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    color: COLOR_BLUE,
    backgroundColor: 'rgba(29, 96, 200, 0.12)',
  },
  description: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  form: { paddingTop: 8 },
  buttons: { marginTop: 16 },
});
