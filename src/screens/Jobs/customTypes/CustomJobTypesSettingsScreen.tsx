import { useState } from 'react';
import { useEditedRows } from '@/core/graphql/useEditedRecord';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useCustomJobTypesQuery, useDeleteCustomJobType } from '@/farm/jobs/customTypes/data';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { SettingsList } from '@/ui/SettingsList';
import { CustomJobTypeListItem } from './CustomJobTypeListItem';

/** The kinds of work that the farm has named itself */
export function CustomJobTypesSettingsScreen({ navigation }: ScreenProps<'CustomJobTypesSettings'>) {
  const { t } = useIntl();
  const { customJobTypes, error, refetch } = useCustomJobTypesQuery();
  useKeepFresh(refetch, { atOnce: true });
  const deleteType = useDeleteCustomJobType();
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const forgetEdits = useEditedRows(customJobTypes);
  const finish = () => {
    if (openId) forgetEdits(openId);
    setOpenId(undefined);
  };
  const open = customJobTypes?.find(({ id }) => id === openId);

  const addNew = t('customJobTypes.createButtonLabel');
  return (
    <SettingsList
      title={t('customJobTypes.title')}
      add={{
        children: addNew,
        greyBecause: open && `${t('labels.edit')}: ${open.name}`,
        onPress: () => navigation.navigate('CreateCustomJobType'),
      }}
      rows={customJobTypes}
      renderRow={(type) => (
        <CustomJobTypeListItem
          data={type}
          editing={type.id === openId}
          toggleEditing={() => setOpenId(type.id === openId ? undefined : type.id)}
          disabled={saving}
          onSave={(steps) => void save(steps, 'errors.updateCustomJobType.message', finish)}
          onDelete={() => void save(() => deleteType(type.id), 'errors.deleteCustomJobType.message', finish)}
        />
      )}
      empty={t('customJobTypes.emptyText', { buttonLabel: addNew })}
      loadingText={t('customJobTypes.loadingText')}
      error={error}
      refetch={refetch}
    />
  );
}
