import { FlatList, StyleSheet, View } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useGetCompanyMembers } from '@/farm/companies/data';
import type { CompanyPerson } from '@/farm/companies/people';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { formatUserName, UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** Who works for a company with access to the farm */
export function EnterpriseCompanyMembersControlScreen({ route }: ScreenProps<'EnterpriseCompanyMembersControl'>) {
  const { t } = useIntl();
  const { companyId, companyName } = route.params;
  const { members, error, refetch } = useGetCompanyMembers(companyId);
  useKeepFresh(refetch);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('dataSharing.companyMembers')} />
      {members ? (
        <FlatList
          data={members}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <CompanyMemberItem item={item} />}
          ListEmptyComponent={
            <NoData style={styles.empty}>{t('dataSharing.noMembers', { companyName: `"${companyName}"` })}</NoData>
          }
          contentContainerStyle={COLUMN}
        />
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

function CompanyMemberItem({ item }: { item: CompanyPerson }) {
  const { t } = useIntl();
  const { firstName, lastName, email, companyRole, accountId } = item;
  const name = formatUserName(firstName, lastName);
  return (
    <View style={styles.row}>
      <UserPic user={item} assignedAccountId={accountId} size={40} />
      <View style={styles.texts}>
        <AppText style={styles.name}>{name || email}</AppText>
        {!!name && !!email && <AppText style={styles.email}>{email}</AppText>}
      </View>
      {companyRole && <AppText style={styles.email}>{t(`dataSharing.companyRole.${companyRole}`)}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingHorizontal: 16 },
  texts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 22 },
  email: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
