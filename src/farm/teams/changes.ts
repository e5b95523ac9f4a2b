import { useApolloClient } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { changeAtOnce, inTurn } from '@/core/graphql/inTurn';
import { readFromList } from '@/core/readNow';
import { getTeamMembersCustomIds, makeTeamInput, orderMembers } from './crew';
import { useEditTeam } from './data';
import { GET_TEAMS } from './documents';
import type { Team, TeamMember } from './people';

export const useReadTeam = readFromList(GET_TEAMS, (data) => data.getTeams);

/** Gives the numbers that the members of other teams have, as they were read last. */
export function useReadUsedIds(teamId: string) {
  const { cache } = useApolloClient();
  const variables = { locationId: useLocation().id };
  return () => getTeamMembersCustomIds(cache.readQuery({ query: GET_TEAMS, variables })?.getTeams ?? [], teamId);
}

/**
 * Changes the crew of a team as it is by then: whom a colleague has just added stays. One change at a time, for each is
 * made from the one before.
 */
function useChangeCrew() {
  const locationId = useLocation().id;
  const readTeam = useReadTeam();
  const editTeam = useEditTeam();
  return (teamId: string, change: (crew: TeamMember[]) => TeamMember[]): Promise<Api.TeamFragment> =>
    inTurn(`teams of ${locationId}`, () =>
      changeLatest(
        () => readTeam(teamId),
        (team) => editTeam({ teamId, input: makeTeamInput({ ...team, teamMembers: change(team.teamMembers) }) }),
      ),
    );
}

/** Puts a crew in another order, which shows at once. */
export function useReorderCrew() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const changeCrew = useChangeCrew();
  return (teamId: string, memberIds: readonly string[]): Promise<void> => {
    const reorder = (team: Team) =>
      team.id === teamId ? { ...team, teamMembers: orderMembers(team.teamMembers, memberIds) } : team;
    return changeAtOnce(
      client,
      { query: GET_TEAMS, variables: { locationId } },
      (data) => data && { getTeams: data.getTeams.map(reorder) },
      () => changeCrew(teamId, (crew) => orderMembers(crew, memberIds)),
    );
  };
}

/** Puts somebody into another team, at its end. He leaves his own. */
export function useMoveMember() {
  const changeCrew = useChangeCrew();
  return (member: TeamMember, teamId: string) =>
    changeCrew(teamId, (crew) => [...crew.filter(({ id }) => id !== member.id), { ...member, position: crew.length }]);
}
