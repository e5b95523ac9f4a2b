import { StyleSheet, View } from 'react-native';
import type { EditableTeamMember } from '@/farm/teams/crew';
import { useIntl } from '@/i18n';
import { NewRemoveButton } from '@/ui/controls/buttons';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';

type TeamMemberEditItemProps = {
  member: EditableTeamMember;
  /** Somebody else has his number. */
  isDuplicate: boolean;
  onChange: (changes: Partial<EditableTeamMember>) => void;
  onRemove: () => void;
};

/** One of the crew, with the farm's own number for him. A new row waits for its name. */
export function TeamMemberEditItem({ member, isDuplicate, onChange, onRemove }: TeamMemberEditItemProps) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <InputOutlined
        label={t('teamSettings.form.teamMembers.id')}
        value={member.customId ?? ''}
        onChangeText={(customId) => onChange({ customId })}
        inputMode="numeric"
        invalid={isDuplicate}
        containerStyle={styles.id}
      />
      <InputOutlined
        label={t('teamSettings.form.teamMembers.name')}
        value={member.fullName}
        onChangeText={(fullName) => onChange({ fullName })}
        invalid={member.fullName.trim() === ''}
        autoFocus={member.fullName === ''}
        containerStyle={styles.name}
      />
      <NewRemoveButton onPress={onRemove} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 24 },
  id: { flex: 1, minWidth: 0 },
  name: { flex: 2, minWidth: 0 },
});
