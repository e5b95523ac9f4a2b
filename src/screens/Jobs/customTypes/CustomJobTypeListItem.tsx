import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useProfile } from '@/core/profile';
import type { CustomJobType } from '@/farm/jobs/customTypes/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SaveOrDelete } from '@/ui/forms/record/SaveOrDelete';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { COLOR_BLACK_60, COLOR_BLUE } from '@/ui/theme';
import { CustomJobTypeFields } from './CustomJobTypeFields';
import { type CustomJobTypeDraft, makeCustomJobTypeInput } from './logic';

type CustomJobTypeListItemProps = {
  data: CustomJobType;
  editing: boolean;
  toggleEditing: () => void;
  disabled: boolean;
  /**
   * `makeInput` lays what was typed over the type as it is by then: somebody else may have changed it meanwhile. `forget`
   * drops what was typed, once it is stored.
   */
  onSave: (makeInput: (latest: CustomJobType) => Api.CustomJobTypeInput, forget: () => void) => void;
  onDelete: () => void;
};

const toDraft = ({ name, description, isTrackingEnabled }: CustomJobType): CustomJobTypeDraft => ({
  name,
  description: description ?? '',
  isTrackingEnabled: isTrackingEnabled ?? true,
});

/** A kind of work that can be changed in its row. What was typed stays when the row is closed and opened again. */
export function CustomJobTypeListItem({
  data,
  editing,
  toggleEditing,
  disabled,
  onSave,
  onDelete,
}: CustomJobTypeListItemProps) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const isOwn = data.author?.id === useProfile().id;
  const [touched, setTouched] = useState<Partial<CustomJobTypeDraft>>({});
  const { name, description, companyCustomJobId } = data;
  const draft = { ...toDraft(data), ...touched };
  const makeInput = (latest: CustomJobType) => makeCustomJobTypeInput({ ...toDraft(latest), ...touched });
  return (
    <SettingsItem
      isRecord
      label={name}
      editing={editing}
      toggleEditing={toggleEditing}
      disabled={disabled}
      hideIcon={!!companyCustomJobId || !(canManageFarm || isOwn)}
      prepend={!!companyCustomJobId && <AppText style={styles.company}>{t('customJobTypes.enterpriseLabel')}</AppText>}
    >
      {editing ? (
        <MarkedForm>
          {(missing) => (
            <View style={styles.form}>
              <CustomJobTypeFields draft={draft} onChange={(change) => setTouched({ ...touched, ...change })} />
              <SaveOrDelete
                disabled={disabled}
                greyBecause={missing}
                onSave={() => onSave(makeInput, () => setTouched({}))}
                question="deleteCustomJobType"
                onDelete={onDelete}
                style={styles.buttons}
              />
            </View>
          )}
        </MarkedForm>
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
