import { StyleSheet, View } from 'react-native';
import { useProfile } from '@/core/profile';
import { TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';
import { getWorkerName, toPerson, type Worker } from './people';

type SelectableWorkerProps = Omit<TouchableProps, 'onPress'> & {
  worker: Worker;
  selected: boolean;
  /** Without it the row only tells who it is. */
  onToggle?: () => void;
  /** Why he can't be chosen */
  disabledText?: string;
};

/** A row for somebody who takes part, or doesn't */
export function SelectableWorker({
  worker,
  selected,
  onToggle,
  disabled = false,
  disabledText,
  style,
  ...rest
}: SelectableWorkerProps) {
  const { t } = useIntl();
  const { id: ownId } = useProfile();
  const isMember = worker.__typename === TYPENAME_TEAM_MEMBER;
  const isUser = !isMember && worker.id === ownId;
  const note = [isMember && worker.customId, disabledText].filter(Boolean).join(' ');
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      {...rest}
      disabled={disabled || !onToggle}
      onPress={onToggle}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <UserPic size={40} user={toPerson(worker)} />
      <View style={styles.texts}>
        <AppText numberOfLines={2} style={styles.name}>
          {getWorkerName(worker)}
          {isUser && ` (${t('labels.you').toLowerCase()})`}
        </AppText>
        {note !== '' && <AppText style={styles.note}>{note}</AppText>}
      </View>
      <Checkbox checked={selected} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingVertical: 8 },
  disabled: { opacity: 0.5 },
  texts: { flex: 1 },
  name: { fontSize: 16 },
  note: { fontSize: 14, color: COLOR_BLACK_60 },
});
