import { useSave } from '@/core/graphql/useSave';
import { useMoveMember } from '@/farm/teams/changes';
import type { Team, TeamMember } from '@/farm/teams/people';
import { useIntl } from '@/i18n';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { OptionsModal } from '@/ui/forms/options/OptionsModal';
import { useModalControls } from '@/ui/overlays/useModalControls';

type TeamMemberMenuProps = { member: TeamMember; /** Where he may go */ teams: readonly Team[] };

export function TeamMemberMenu({ member, teams }: TeamMemberMenuProps) {
  const { t } = useIntl();
  const { visible, open, close } = useModalControls();
  const { save } = useSave();
  const moveMember = useMoveMember();
  const title = t('teamsSettings.teamMemberOptions.changeTeam');
  return (
    <>
      <DropdownTrigger options={[{ label: title, onChoose: open }]} dropdownWidth={120} />
      <OptionsModal
        aria-label={title}
        visible={visible}
        onRequestClose={close}
        header={<OptionsHeader title={title} />}
        data={teams.map(({ id, name, teamLead }) => ({
          id,
          value: name,
          secondaryText: `${teamLead.firstName ?? ''} ${teamLead.lastName ?? ''}`.trim(),
        }))}
        onChange={(teamId) => save(() => moveMember(member, teamId), 'errors.editTeamSettings.message', close)}
      />
    </>
  );
}
