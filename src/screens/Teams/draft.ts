import type * as Api from '@/core/graphql/api';
import type { EditableTeamMember } from '@/farm/teams/crew';
import type { Team } from '@/farm/teams/people';
import type { Person } from '@/ui/people/UserPic';

export type TeamDraft = { teamLead: Person | null; name: string; members: EditableTeamMember[] };

export const hasNames = ({ members }: Pick<TeamDraft, 'members'>): boolean =>
  members.every(({ fullName }) => fullName.trim() !== '');

type Saved = { /** With what the form began */ opened: Team; /** What the server has by now */ stored: Team };

/**
 * What will be sent. Whom the server knows already, because the answer to an earlier try was lost, is not added a second
 * time.
 */
export function makeSavedTeam({ teamLead, name, members }: TeamDraft, saved?: Saved): Api.TeamInput {
  const arrived = saved?.stored.teamMembers.filter(({ id }) => !saved.opened.teamMembers.some((one) => one.id === id));
  const isThere = ({ id, fullName, customId }: EditableTeamMember) =>
    !id && arrived?.some((one) => one.fullName === fullName.trim() && (one.customId ?? '') === (customId ?? '').trim());
  return {
    teamLeadId: teamLead!.id,
    name,
    teamMemberInput: members
      .filter((member) => !isThere(member))
      .map((member, index) => ({ ...member, position: member.position ?? index })),
  };
}
