import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { changeLatest } from '@/core/graphql/changeLatest';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import {
  useCustomJobTypesQuery,
  useDeleteCustomJobType,
  useEditCustomJobType,
  useReadCustomJobType,
} from '@/farm/jobs/customTypes/data';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { CustomJobTypeListItem } from './CustomJobTypeListItem';

/** The kinds of work that the farm has named itself */
export function CustomJobTypesSettingsScreen({ navigation }: ScreenProps<'CustomJobTypesSettings'>) {
  const { t } = useIntl();
  const { customJobTypes, error, refetch } = useCustomJobTypesQuery();
  useKeepFresh(refetch, { atOnce: true });
  const readType = useReadCustomJobType();
  const editType = useEditCustomJobType();
  const deleteType = useDeleteCustomJobType();
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const close = () => setOpenId(undefined);
  const pull = usePull(refetch);

  const addNew = t('customJobTypes.createButtonLabel');
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={t('customJobTypes.title')}
        headerRight={
          <ActionButton
            disabled={customJobTypes?.some(({ id }) => id === openId)}
            onPress={() => navigation.navigate('CreateCustomJobType')}
          >
            {addNew}
          </ActionButton>
        }
      />
      {customJobTypes ? (
        <FlatList
          contentContainerStyle={COLUMN}
          data={customJobTypes}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <CustomJobTypeListItem
              data={item}
              editing={item.id === openId}
              toggleEditing={() => setOpenId(item.id === openId ? undefined : item.id)}
              disabled={saving}
              onSave={(makeInput, forget) =>
                void save(
                  () =>
                    changeLatest(
                      () => readType(item.id),
                      (latest) => editType(item.id, makeInput(latest)),
                    ),
                  'errors.updateCustomJobType.message',
                  () => {
                    forget();
                    close();
                  },
                )
              }
              onDelete={() => void save(() => deleteType(item.id), 'errors.deleteCustomJobType.message', close)}
            />
          )}
          ListEmptyComponent={
            <NoData style={styles.empty}>{t('customJobTypes.emptyText', { buttonLabel: addNew })}</NoData>
          }
          keyboardShouldPersistTaps="handled"
          {...pull}
        />
      ) : (
        <ScreenLoader title={t('customJobTypes.loadingText')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 } });
