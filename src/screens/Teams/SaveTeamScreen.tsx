import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useSave } from '@/core/graphql/useSave';
import { useReadTeam, useReadUsedIds } from '@/farm/teams/changes';
import { toEditableTeamMemberFormat } from '@/farm/teams/crew';
import { useCreateTeam, useEditTeam } from '@/farm/teams/data';
import type { Team } from '@/farm/teams/people';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { makeSavedTeam, type TeamDraft } from './draft';
import { TeamForm } from './TeamForm';

const EMPTY: TeamDraft = { teamLead: null, name: '', members: [] };

const toDraft = ({ teamLead, name, teamMembers }: Team): TeamDraft => ({
  teamLead,
  name,
  members: teamMembers.map(toEditableTeamMemberFormat),
});

export const SaveTeamScreen = ({ navigation, route }: ScreenProps<'SaveTeam'>) => {
  const team = route.params?.team;
  const leave = () => navigation.goBack();
  return team ? <EditedTeam team={team} leave={leave} /> : <NewTeam leave={leave} />;
};

function NewTeam({ leave }: { leave: () => void }) {
  const { t } = useIntl();
  const { values, change, save } = useNewRecord(EMPTY);
  const createTeam = useCreateTeam();
  return (
    <TeamForm
      title={t('teamsSettings.createModal.title')}
      form={{ values, change }}
      onSave={() =>
        save((key) => createTeam({ input: makeSavedTeam(values) }, key), 'errors.createTeamSettings.message', leave)
      }
    />
  );
}

function EditedTeam({ team, leave }: { team: Team; leave: () => void }) {
  const { t } = useIntl();
  const readTeam = useReadTeam();
  const { values, change, saveLatest } = useEditedRecord(team, () => readTeam(team.id), toDraft);
  const readUsedIds = useReadUsedIds(team.id);
  const { save } = useSave();
  const editTeam = useEditTeam();
  const submit = () =>
    save(
      () =>
        saveLatest((latest, stored) => {
          const usedIds = readUsedIds();
          // Somebody who was proposed the same number was faster: the form says so from now on.
          if (latest.members.some(({ customId }) => customId && usedIds.includes(customId))) throw new OvertakenError();
          return editTeam({ teamId: team.id, input: makeSavedTeam(latest, { opened: team, stored }) });
        }),
      'errors.editTeamSettings.message',
      leave,
    );
  return (
    <TeamForm title={t('teamsSettings.editModal.title')} teamId={team.id} form={{ values, change }} onSave={submit} />
  );
}
