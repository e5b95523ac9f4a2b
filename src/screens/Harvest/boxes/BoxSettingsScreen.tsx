import { useState } from 'react';
import { deleteLatest } from '@/core/graphql/changeLatest';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useBoxes, useDeleteBox, useReadBox } from '@/farm/harvests/boxes/data';
import { sortHarvestBoxes } from '@/farm/harvests/boxes/logic';
import { useIntl, type TextKey } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { SettingsList } from '@/ui/SettingsList';
import { BoxItem } from './BoxItem';

/** The boxes that the farm harvests into */
export function BoxSettingsScreen({ navigation }: ScreenProps<'BoxSettings'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useBoxes();
  useKeepFresh(refetch, { atOnce: true });
  const readBox = useReadBox();
  const deleteBox = useDeleteBox();
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const change = (steps: () => Promise<unknown>, messageKey: TextKey) =>
    void save(steps, messageKey, () => setOpenId(undefined));
  const remove = (boxId: string) =>
    deleteLatest(
      () => readBox(boxId),
      () => deleteBox({ boxId }),
    );

  const addNew = t('profile.boxSizes.createButtonLabel');
  const open = data?.boxes.find(({ id }) => id === openId);
  return (
    <SettingsList
      title={t('profile.boxSizes.title')}
      add={{
        children: addNew,
        greyBecause: open && `${t('labels.edit')}: ${open.name}`,
        onPress: () => navigation.navigate('CreateHarvestBox'),
      }}
      rows={data && [...data.boxes].sort(sortHarvestBoxes)}
      renderRow={(box) => (
        <BoxItem
          box={box}
          disabled={saving}
          editing={box.id === openId}
          toggleEditing={() => setOpenId(box.id === openId ? undefined : box.id)}
          onSave={(steps) => change(steps, 'errors.updateBox.message')}
          onDelete={() => change(() => remove(box.id), 'errors.deleteBox.message')}
        />
      )}
      empty={t('profile.boxSizes.emptyText', { buttonLabel: addNew })}
      loadingText={t('labels.loading')}
      error={error}
      refetch={refetch}
    />
  );
}
