import { ScrollView, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { CommonBaseItem } from '@/ui/BaseItem';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { INVITATIONS } from './kinds';

/** What somebody new is to be on the farm */
export function InviteMemberScreen({
  navigation,
  route: { name, params },
}: ScreenProps<'InviteMember'> | ScreenProps<'InviteMemberModal'>) {
  const { t } = useIntl();
  const isModal = name === 'InviteMemberModal';
  const offered = INVITATIONS.filter(({ memberType }) => params?.availableRolesForAssign?.has(memberType) ?? true);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader modal={isModal} title={t('profile.farmDetails.invitePeople.title')} />
      <ScrollView contentContainerStyle={COLUMN}>
        {offered.map(({ memberType, textPath }) => (
          <CommonBaseItem
            key={memberType}
            label={t(`profile.farmDetails.invitePeople.${textPath}`)}
            description={t(`profile.farmDetails.invitePeople.${textPath}Description`)}
            onPress={() =>
              navigation.navigate(isModal ? 'CompleteMemberInvitationModal' : 'CompleteMemberInvitation', {
                memberType,
                onDone: params?.onDone,
              })
            }
            style={styles.row}
          />
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 92 } });
