import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ChevronRightIcon } from '@/ui/icons';
import { formatUserName, UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_87 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import type { SiexMember } from './data';

type ImportReaMembersItemProps = Pick<SiexMember, 'firstName' | 'lastName' | 'email' | 'personalId'> & {
  onPress: () => void;
  /** Of the circle with the initials */
  size?: number;
};

/** Somebody whom the Spanish register names with the farm: he can be invited once it knows his address. */
export function ImportReaMembersItem({ personalId, email, onPress, size = 24, ...names }: ImportReaMembersItemProps) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <UserPic user={{ id: personalId, ...names }} size={size} />
      <Touchable onPress={onPress} style={styles.person}>
        <View style={styles.texts}>
          <AppText style={styles.name}>{formatUserName(names.firstName, names.lastName, personalId)}</AppText>
          <AppText style={styles.email}>{email || t('spain.importMembers.noEmail')}</AppText>
        </View>
        <ChevronRightIcon color={COLOR_BLACK_87} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    minHeight: 72,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_12,
  },
  texts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 24, color: COLOR_BLACK_87 },
  email: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
