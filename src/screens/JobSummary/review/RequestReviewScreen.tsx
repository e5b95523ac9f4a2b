import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { AccountRoleEnum } from '@/core/schema/enums';
import { useRequestJobReview } from '@/farm/jobs/changes';
import { type LocationMember, useLocationMembers } from '@/farm/members';
import { SelectableDriver } from '@/farm/members/SelectableDriver';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { FormScreen } from '@/ui/FormScreen';
import { CloseButton } from '@/ui/headers/buttons';
import { AddIcon } from '@/ui/icons';
import { COLUMN, Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** Those who can be asked, in a fixed order */
const listAdvisors = (members: readonly LocationMember[]) =>
  members
    .filter(({ account, accountRole }) => accountRole === AccountRoleEnum.Advisor && !account.isPending)
    .map(({ account }) => account)
    .sort((a, b) => (a.id < b.id ? -1 : 1));

/** Chooses the advisor who is to look a spraying over. A saved job asks him at once. */
export function RequestReviewScreen({
  navigation,
  route: { params },
}: ScreenProps<'RequestReview'> | ScreenProps<'EditRequestReview'>) {
  const { t } = useIntl();
  const isSaved = 'jobId' in params;
  const { canManageFarm } = useLocationPermissions();
  const { data, error, refetch } = useLocationMembers();
  useKeepFresh(refetch);
  const requestReview = useRequestJobReview();
  const { save } = useSave();
  const advisors = listAdvisors(data?.members ?? []);
  const [chosenId, choose] = useState(params.reviewerId);
  const reviewerId = (advisors.find(({ id }) => id === chosenId) ?? advisors[0])?.id;
  const pull = usePull(refetch);

  const submit = () =>
    save(
      async () => (isSaved ? requestReview({ jobId: params.jobId, reviewerId }) : params.setReviewerId(reviewerId)),
      'errors.requestReview.message',
      () => navigation.goBack(),
    );
  const invite = () =>
    navigation.navigate(isSaved ? 'InviteMemberModal' : 'InviteMember', {
      availableRolesForAssign: new Set([AccountRoleEnum.Advisor]),
      onDone: () => navigation.pop(2),
    });
  return (
    <FormScreen
      modal={isSaved}
      title={t('jobs.requestReview.title')}
      headerLeft={<CloseButton />}
      action={{ label: t('labels.save'), onPress: submit, missing: [!reviewerId && t('location.role.ADVISOR')] }}
      hasOwnScroll
    >
      {data ? (
        <FlatList
          data={advisors}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <SelectableDriver driver={item} selected={item.id === reviewerId} onSelect={choose} />
          )}
          ItemSeparatorComponent={Divider}
          ListHeaderComponent={
            <>
              <AppText style={styles.description}>{t('jobs.requestReview.description')}</AppText>
              <View style={styles.heading}>
                <AppText weight="bold" accessibilityRole="header" style={styles.title}>
                  {t('jobs.requestReview.advisors')}
                </AppText>
                {canManageFarm && (
                  <Touchable accessibilityLabel={t('labels.add')} onPress={invite} style={styles.add}>
                    <AddIcon color={COLOR_MAIN} />
                  </Touchable>
                )}
              </View>
            </>
          }
          ListEmptyComponent={
            <NoData isFiltered title={t('filters.emptyResult.title')}>
              {t('filters.emptyResult.message')}
            </NoData>
          }
          {...pull}
          contentContainerStyle={[COLUMN, styles.list]}
        />
      ) : (
        <ScreenLoader title={t('profile.farmDetails.manageMembers.loadingText')} error={error} onRetry={refetch} />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  description: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 16 },
  title: { fontSize: 22 },
  add: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' }, // over the choices
});
