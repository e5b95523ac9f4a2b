import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { deleteLatest } from '@/core/graphql/changeLatest';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useBoxes, useDeleteBox, useReadBox } from '@/farm/harvests/boxes/data';
import { sortHarvestBoxes } from '@/farm/harvests/boxes/logic';
import { useIntl, type TextKey } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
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
  const pull = usePull(refetch);

  const addNew = t('profile.boxSizes.createButtonLabel');
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={t('profile.boxSizes.title')}
        headerRight={
          <ActionButton
            disabled={data?.boxes.some(({ id }) => id === openId)}
            onPress={() => navigation.navigate('CreateHarvestBox')}
          >
            {addNew}
          </ActionButton>
        }
      />
      {data ? (
        <FlatList
          contentContainerStyle={COLUMN}
          data={[...data.boxes].sort(sortHarvestBoxes)}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <BoxItem
              box={item}
              disabled={saving}
              editing={item.id === openId}
              toggleEditing={() => setOpenId(item.id === openId ? undefined : item.id)}
              onSave={(steps) => change(steps, 'errors.updateBox.message')}
              onDelete={() =>
                change(
                  () =>
                    deleteLatest(
                      () => readBox(item.id),
                      () => deleteBox({ boxId: item.id }),
                    ),
                  'errors.deleteBox.message',
                )
              }
            />
          )}
          ListEmptyComponent={
            <NoData style={styles.empty}>{t('profile.boxSizes.emptyText', { buttonLabel: addNew })}</NoData>
          }
          keyboardShouldPersistTaps="handled"
          {...pull}
        />
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 } });
