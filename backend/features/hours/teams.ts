import { MEMBERS, recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput, forbidden, notFound } from '../../errors';
import type { Resolvers, TeamInput, TeamMemberInput } from '../../schema/types';
import { many } from '../../store/references';
import type { Stored } from '../../store/store';
import { findWorker } from '../people/accounts';
import { TEAM_MEMBERS, TEAMS, teamsOf, TIMESHEETS, type TeamRecord } from './records';

/** A lead works on the farm and advises nobody. One who has left it may stay until the farm names another. */
function checkLead({ store }: Context, farmId: string, teamLeadId: string, held?: TeamRecord): void {
  const isCrew = store.find(MEMBERS, { farmId, accountId: teamLeadId }).some(({ role }) => role !== 'ADVISOR');
  if (!isCrew && held?.teamLeadId !== teamLeadId) throw badInput('A team is led by somebody who works on the farm');
}

/** Writes the whole crew, and answers its ids in their order. Those without an id are new people. */
function saveMembers(context: Context, farmId: string, inputs: TeamMemberInput[]): string[] {
  const members = inputs.map(({ id, fullName, customId, position }, index) => {
    if (!fullName.trim()) throw badInput('A crew member needs a name');
    const member = { fullName: fullName.trim(), customId: customId?.trim(), position: position ?? index };
    return id
      ? context.store.change(TEAM_MEMBERS, recordOf(context, TEAM_MEMBERS, farmId, id).id, member)
      : context.store.add(TEAM_MEMBERS, { farmId, ...member });
  });
  return members.sort((a, b) => a.position! - b.position!).map(({ id }) => id);
}

function readTeam(context: Context, farmId: string, input: TeamInput, held?: TeamRecord) {
  const { teamLeadId, teamMemberInput } = input;
  const name = input.name.trim();
  if (!name) throw badInput('A team needs a name');
  const ids = teamMemberInput.flatMap(({ id }) => id ?? []);
  if (new Set(ids).size < ids.length) throw badInput('Nobody is in a team twice');
  checkLead(context, farmId, teamLeadId, held);
  return { name, teamLeadId, memberIds: saveMembers(context, farmId, teamMemberInput) };
}

/** Nobody is in two teams: who comes here leaves the other one. */
function takeFromOthers({ store }: Context, { id: teamId, farmId, memberIds }: Stored<TeamRecord>): void {
  for (const team of teamsOf(store, farmId)) {
    const others = team.memberIds.filter((id) => !memberIds.includes(id));
    if (team.id !== teamId && others.length < team.memberIds.length)
      store.change(TEAMS, team.id, { memberIds: others });
  }
}

/** A lead keeps his own team. It stays his, and he takes nobody from other teams. */
function checkCaller(context: Context, { farmId, teamLeadId, memberIds }: TeamRecord, input: TeamInput): void {
  if (requireRole(context, farmId).role !== 'DRIVER') return;
  const isHis = teamLeadId === context.callerId && input.teamLeadId === teamLeadId;
  const isOfTeam = ({ id }: TeamMemberInput) => !id || memberIds.includes(id);
  if (!isHis || !input.teamMemberInput.every(isOfTeam)) throw forbidden('You can change only the team that you lead');
}

export const teams: Resolvers = {
  Query: {
    getTeams: (_, { locationId }, { store }) => teamsOf(store, locationId),
  },
  Mutation: {
    createTeam(_, { locationId, input }, context) {
      const team = context.store.add(TEAMS, { farmId: locationId, ...readTeam(context, locationId, input) });
      takeFromOthers(context, team);
      return team;
    },
    editTeam(_, { locationId, teamId, input }, context) {
      const held = recordOf(context, TEAMS, locationId, teamId);
      if (held.deleted) throw notFound(TEAMS.name);
      checkCaller(context, held, input);
      const team = context.store.change(TEAMS, teamId, readTeam(context, locationId, input, held));
      takeFromOthers(context, team);
      return team;
    },
    /** Two may do it at once, and an answer may get lost: it is no error to delete what is deleted. */
    deleteTeam: (_, { locationId, teamId }, context) =>
      context.store.change(TEAMS, recordOf(context, TEAMS, locationId, teamId).id, { deleted: true, memberIds: [] }),
  },
  Team: {
    teamLead: ({ teamLeadId }, _, { store }) => findWorker(store, teamLeadId)!,
    teamMembers: many(TEAM_MEMBERS, 'memberIds'),
    hasTeamLeadUnclosedTimesheets: ({ farmId, teamLeadId }, _, { store }) =>
      store.first(TIMESHEETS, { farmId, teamLeadId, teamMemberId: null, endTime: null }) !== undefined,
  },
  TeamMember: {
    locationId: ({ farmId }) => farmId,
    hasUnclosedTimesheets: ({ id }, _, { store }) =>
      store.first(TIMESHEETS, { teamMemberId: id, endTime: null }) !== undefined,
  },
};
