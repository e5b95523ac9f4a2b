import { ScrollView, StyleSheet } from 'react-native';
import { AccountRoleEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { CommonBaseItem } from '@/ui/BaseItem';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';

/** What somebody can be invited for. `textPath` names the texts. */
const INVITATIONS = [
  { role: AccountRoleEnum.Driver, textPath: 'crew' },
  { role: AccountRoleEnum.Advisor, textPath: 'advisor' },
  { role: AccountRoleEnum.Manager, textPath: 'manager' },
] as const;

export type InvitedRole = (typeof INVITATIONS)[number]['role'];

type RoleChoiceProps = {
  isModal?: boolean;
  /** Whom the caller has a use for; without it, everybody who can be invited */
  offered?: ReadonlySet<AccountRoleEnum>;
  onChosen: (role: InvitedRole) => void;
};

/** A screen that asks what somebody new is to be on the farm */
export function RoleChoice({ isModal = false, offered, onChosen }: RoleChoiceProps) {
  const { t } = useIntl();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader modal={isModal} title={t('profile.farmDetails.invitePeople.title')} />
      <ScrollView contentContainerStyle={COLUMN}>
        {INVITATIONS.filter(({ role }) => offered?.has(role) ?? true).map(({ role, textPath }) => (
          <CommonBaseItem
            key={role}
            label={t(`profile.farmDetails.invitePeople.${textPath}`)}
            description={t(`profile.farmDetails.invitePeople.${textPath}Description`)}
            onPress={() => onChosen(role)}
            style={styles.row}
          />
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 92 } });
