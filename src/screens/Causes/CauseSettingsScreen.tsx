import { useState } from 'react';
import { useLocationPermissions } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useSave } from '@/core/graphql/useSave';
import { useCauses, useDeleteCauseHandler } from '@/farm/causes/data';
import { useIntl, type TextKey } from '@/i18n';
import { PagedList } from '@/ui/feedback/PagedList';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { CauseFilters } from './CauseFilters';
import { CauseListItem } from './CauseListItem';

/** The causes that a farm, or an advisor, has written down by itself */
export function CauseSettingsScreen({ navigation }: ScreenProps<'CauseSettings'>) {
  const { t } = useIntl();
  const { canCreateCause, canEditCause } = useLocationPermissions();
  const [type, setType] = useState<Api.CauseFilterInput['type']>();
  const [name, setName] = useState('');
  const list = useCauses({ filterBy: { name, type } });

  const deleteCause = useDeleteCauseHandler();
  const { save, saving } = useSave();
  const [openId, setOpenId] = useState<string>();
  const change = (steps: () => Promise<unknown>, messageKey: TextKey) =>
    void save(steps, messageKey, () => setOpenId(undefined));

  const addCause = () => navigation.navigate('CreateCause');
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={t('causes.title')}
        headerRight={canCreateCause && <ActionButton onPress={addCause}>{t('labels.add')}</ActionButton>}
      />
      <PagedList
        list={list}
        loadingText={t('causes.loadingText')}
        empty={t(name || type ? 'causes.noCausesFound' : 'causes.emptyText')}
        ListHeaderComponent={<CauseFilters type={type} setType={setType} setName={setName} />}
        extraData={[openId, saving]}
        renderRow={(cause) => (
          <CauseListItem
            cause={cause}
            disabled={saving}
            editing={cause.id === openId}
            toggleEditing={(id) => setOpenId(id === openId ? undefined : id)}
            hideIcon={!canEditCause}
            onSave={(steps) => change(steps, 'errors.updateCause.message')}
            onDelete={(id) => change(() => deleteCause(id), 'errors.deleteCause.message')}
          />
        )}
      />
    </SafeScreenContainer>
  );
}
