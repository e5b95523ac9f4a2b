import { StyleSheet, View } from 'react-native';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum } from '@/core/schema/enums';
import type { FarmPerson } from '@/farm/members/logic';
import { roleTexts } from '@/farm/members/roles';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { useIsCramped } from '@/ui/windowSize';
import { MemberMenu } from './MemberMenu';

/** Somebody on the farm, and what can be done about him */
export function MemberItem({ member }: { member: FarmPerson }) {
  const { t } = useIntl();
  const { id: ownId } = useProfile();
  const { account, roles, externalSource } = member;
  const isCramped = useIsCramped();
  const isUser = account.id === ownId;
  const name = `${account.firstName ?? ''} ${account.lastName ?? ''}`.trim();
  const marks = [
    externalSource && t('spain.labels.REA'),
    isUser && t('labels.you').toLowerCase(),
    account.isPending && t('labels.pending').toLowerCase(),
  ].filter(Boolean);
  return (
    <View style={styles.row}>
      {!isCramped && <UserPic user={account} size={40} />}
      <View style={styles.texts}>
        {name !== '' && (
          <AppText weight="bold" style={[styles.name, isCramped && styles.besideMenu]}>
            {[name, ...marks.map((mark) => `(${mark})`)].join(' ')}
          </AppText>
        )}
        <AppText adjustsFontSizeToFit style={styles.role}>
          {roles.map((role) => t(roleTexts[role])).join(', ')} — {account.email}
        </AppText>
      </View>
      {!roles.includes(AccountRoleEnum.Farmer) && !isUser && (
        <View style={isCramped && styles.corner}>
          <MemberMenu member={member} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1 },
  besideMenu: { marginRight: 40 },
  corner: { position: 'absolute', top: 0, right: -8 }, // the address below needs the whole width
  name: { fontSize: 16, lineHeight: 24 },
  role: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
