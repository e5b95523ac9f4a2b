import { StyleSheet } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { findDuplicateIds, getNextCustomId, getTeamMembersCustomIds } from '@/farm/teams/crew';
import { useTeams } from '@/farm/teams/data';
import { LocationMemberPicker } from '@/farm/members/LocationMemberPicker';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { tellMissing } from '@/ui/forms/missing';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { type Form, textField } from '@/ui/forms/record/form';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { formatUserName } from '@/ui/people/UserPic';
import { COLOR_DANGER } from '@/ui/theme';
import { hasNames, type TeamDraft } from './draft';
import { TeamMemberEditItem } from './TeamMemberEditItem';

type TeamFormProps = {
  title: string;
  form: Form<TeamDraft>;
  /** The one that is being edited */
  teamId?: string;
  onSave: () => void;
};

/** Who leads a team, what it is called, and who is in it */
export function TeamForm({ title, form, teamId, onSave }: TeamFormProps) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { teamLead, name, members } = form.values;
  const { data: teams } = useTeams();
  const usedIds = getTeamMembersCustomIds(teams ?? emptyArr, teamId);
  const duplicates = findDuplicateIds(members, usedIds);
  const isComplete = teamLead && name.trim() && hasNames(form.values) && duplicates.length === 0;

  const setMembers = (changed: TeamDraft['members']) => form.change({ members: changed });
  const addMember = () =>
    setMembers([...members, { fullName: '', customId: getNextCustomId(usedIds, members), position: members.length }]);
  return (
    <FormScreen modal title={title} action={{ label: t('labels.save'), onPress: isComplete ? onSave : undefined }}>
      <SectionTitle title="teamSettings.form.teamLead.title" />
      <LocationMemberPicker
        label={t('teamSettings.form.teamLead.placeholder')}
        value={teamLead?.id}
        required
        // A lead who has left the farm is none of its members.
        formatUnknownValue={() => teamLead && formatUserName(teamLead.firstName, teamLead.lastName, teamLead.email)}
        onChange={({ account }) => form.change({ teamLead: account })}
        disabled={!canManageFarm}
      />
      <SectionTitle title="teamSettings.form.name.title" />
      <InputOutlined label={t('teamSettings.form.name.placeholder')} required {...textField(form, 'name')} />
      <SectionTitle title="teamSettings.form.teamMembers.title" note="teamSettings.form.teamMembers.subTitle" />
      {members.map((member, index) => (
        <TeamMemberEditItem
          key={member.id ?? `new ${index}`}
          member={member}
          isDuplicate={!!member.customId && duplicates.includes(member.customId)}
          onChange={(changes) => setMembers(members.map((one) => (one === member ? { ...member, ...changes } : one)))}
          onRemove={() => setMembers(members.filter((one) => one !== member))}
        />
      ))}
      {duplicates.length > 0 && (
        <AppText style={styles.error}>
          {t('teamSettings.form.errors.duplicatedId', { ids: duplicates.join(', ') })}
        </AppText>
      )}
      <AddButton
        disabled={!teams}
        greyBecause={tellMissing([!hasNames(form.values) && t('teamSettings.form.teamMembers.name')])}
        onPress={addMember}
      >
        {t('teamSettings.form.addPersonBtn')}
      </AddButton>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  error: { marginBottom: 16, color: COLOR_DANGER },
});
