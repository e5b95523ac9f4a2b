import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useLocationTypeCheck } from '@/core/currentFarm';
import { readAgainInFront, useKeepFresh } from '@/core/graphql/useKeepFresh';
import type { AccountRoleEnum } from '@/core/schema/enums';
import { useLocationMembers } from '@/farm/members/data';
import { listPeople } from '@/farm/members/logic';
import { roleTexts } from '@/farm/members/roles';
import { compareNames, useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { TextFilter } from '@/ui/forms/search/TextFilter';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { filterPeople, listRoles } from './logic';
import { MemberItem } from './MemberItem';
import { ReaMembers } from './ReaMembers';

/** Who is on the farm, and as what */
export function ManageMembersScreen({ navigation }: ScreenProps<'ManageMembers'>) {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { data, error, refetch } = useLocationMembers();
  useKeepFresh(refetch);
  const [role, setRole] = useState<AccountRoleEnum>();
  const [text, setText] = useState('');
  const pull = usePull(() => {
    readAgainInFront(); // those of the register, too
    return refetch();
  });

  const people = listPeople(data?.members ?? []);
  const roles = listRoles(people).map((id) => ({ id, value: t(roleTexts[id]) }));
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={t('profile.farmDetails.manageMembers.title')}
        headerRight={
          data && <ActionButton onPress={() => navigation.navigate('InviteMember')}>{t('labels.invite')}</ActionButton>
        }
      />
      {data ? (
        <FlatList
          data={filterPeople(people, { role, text })}
          keyExtractor={({ account }) => account.id}
          renderItem={({ item }) => <MemberItem member={item} />}
          ListHeaderComponent={
            <>
              <FilterBar>
                <ChoiceFilter
                  placeholder="profile.farmDetails.manageMembers.filter.rolePicker.placeholder"
                  all="profile.farmDetails.manageMembers.filter.rolePicker.allRoles"
                  options={roles.sort((a, b) => compareNames(a.value, b.value))}
                  value={role}
                  onChange={(id) => setRole(id as typeof role)}
                />
                <TextFilter onChange={setText} />
              </FilterBar>
              <SectionTitle title="profile.farmDetails.manageMembers.subTitleMembers" style={styles.title} />
            </>
          }
          ListEmptyComponent={
            <NoData isFiltered title={t('filters.emptyResult.title')}>
              {t('filters.emptyResult.message')}
            </NoData>
          }
          ListFooterComponent={isSIEXLocation ? ReaMembers : undefined}
          keyboardShouldPersistTaps="handled"
          {...pull}
          contentContainerStyle={COLUMN}
        />
      ) : (
        <ScreenLoader title={t('profile.farmDetails.manageMembers.loadingText')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ title: { marginVertical: 8, marginHorizontal: 16 } });
