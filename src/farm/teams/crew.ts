import type * as Api from '@/core/graphql/api';
import type { Team, TeamMember } from './people';

/** A crew member as a form holds him. One without an id is new. */
export type EditableTeamMember = { id?: string; fullName: string; customId: string | null; position: number | null };

export const toEditableTeamMemberFormat = ({ id, fullName, customId, position }: TeamMember): EditableTeamMember => ({
  id,
  fullName,
  customId,
  position,
});

/** A team as a change of it is sent: the whole crew goes along each time. */
export const makeTeamInput = ({ name, teamLead, teamMembers }: Team): Api.TeamInput => ({
  name,
  teamLeadId: teamLead.id,
  teamMemberInput: teamMembers.map(toEditableTeamMemberFormat),
});

/** A crew in the order of these ids. Whom a colleague has added meanwhile comes last. */
export function orderMembers(members: readonly TeamMember[], ids: readonly string[]): TeamMember[] {
  const placeOf = ({ id }: TeamMember) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return [...members].sort((a, b) => placeOf(a) - placeOf(b)).map((member, position) => ({ ...member, position }));
}

// ---------------------------------------------------------------- the farm's own numbers

type Numbered = { customId?: string | null };
const getCustomIds = (members: readonly Numbered[]): string[] => members.flatMap(({ customId }) => customId || []);

/** The numbers that other teams use */
export const getTeamMembersCustomIds = (teams: readonly Team[], teamId?: string): string[] =>
  getCustomIds(teams.filter(({ id }) => id !== teamId).flatMap(({ teamMembers }) => teamMembers));

/** One more than the largest number in use, such as "013" */
export function getNextCustomId(usedIds: readonly string[], rows: readonly Numbered[]): string {
  const numbers = [...usedIds, ...getCustomIds(rows)].map(Number).filter(Number.isFinite);
  return String(Math.floor(Math.max(0, ...numbers)) + 1).padStart(3, '0');
}

/** The numbers of these rows that somebody else has too: 5 and 12 before all that are written like 001 or A7 */
export function findDuplicateIds(rows: readonly Numbered[], usedIds: readonly string[]): string[] {
  const own = getCustomIds(rows);
  const isDuplicate = (id: string) => usedIds.includes(id) || own.indexOf(id) !== own.lastIndexOf(id);
  return Object.keys(Object.fromEntries(own.filter(isDuplicate).map((id) => [id, true]))); // objects have that order
}
