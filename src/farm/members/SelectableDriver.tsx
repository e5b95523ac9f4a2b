import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { UserPic } from '@/ui/people/UserPic';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';

export type SelectableAccount = {
  id: string;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  profileImage?: { path: string } | null;
  /** Invited, and not here yet */
  isPending?: boolean | null;
};

type SelectableDriverProps = TouchableProps & {
  driver: SelectableAccount;
  selected: boolean;
  onSelect: (accountId: string) => void;
  nameSuffix?: string;
};

/** One of the people to choose from: those who haven't joined yet, or have no name, are known by their address. */
export function SelectableDriver({ driver, selected, onSelect, nameSuffix, style, ...rest }: SelectableDriverProps) {
  const { t } = useIntl();
  const { id, firstName, lastName, email, isPending } = driver;
  const hasName = !isPending && firstName && lastName;
  const note = isPending ? `(${t('labels.pending').toLowerCase()})` : hasName ? nameSuffix : '';
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      {...rest}
      onPress={() => onSelect(id)}
      style={[styles.row, style]}
    >
      <UserPic size={40} user={driver} />
      <AppText numberOfLines={2} style={styles.name}>
        {[hasName ? `${firstName} ${lastName}` : email, note].filter(Boolean).join(' ')}
      </AppText>
      <Radio checked={selected} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64 },
  name: { flex: 1, fontSize: 16 },
});
