import { useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { TYPENAME_ACCOUNT } from '@/core/schema/typenames';
import { emptyArr } from '@/lib/values';
import { useLocationMembers } from '../members/data';
import { getPickableMembers } from '../members/logic';
import { CREATE_TEAM, DELETE_TEAM, EDIT_TEAM, GET_TEAMS } from './documents';
import type { Employee, Team, TeamMember } from './people';

const sortMembers = (team: Team): Team => ({
  ...team,
  teamMembers: [...team.teamMembers].sort((a, b) => (a.position ?? 0) - (b.position ?? 0)),
});

/** The farm's teams, each with its crew in order; null until they are known. Advisors have none. */
export function useTeams(skip = false) {
  const { isAdvisor } = useUserData();
  const { data, loading, error, refetch } = useQuery(GET_TEAMS, {
    variables: { locationId: useLocation().id },
    fetchPolicy: 'cache-and-network',
    skip: skip || isAdvisor,
  });
  return { data: data ? data.getTeams.map(sortMembers) : null, loading, error, refetch };
}

/** The teams whose hours the user enters: crew has those that it leads, others have all, or only their own if they like. */
export function useTeamsData(onlyOwnTeams = false) {
  const { isDriver } = useUserData();
  const { id: ownId } = useProfile();
  const { data } = useTeams();
  const teams: readonly Team[] =
    data?.filter(({ teamLead }) => !(onlyOwnTeams || isDriver) || teamLead.id === ownId) ?? emptyArr;
  const memberMap = new Map<string, TeamMember>();
  const memberTeamMap = new Map<string, Team>();
  for (const team of teams)
    for (const member of team.teamMembers) {
      memberMap.set(member.id, member);
      memberTeamMap.set(member.id, team);
    }
  return { loaded: data !== null, teams, memberMap, memberTeamMap };
}

/** Whose hours and harvest the user can enter, beside the crews: himself first, then the farm's people and those who lead its teams. */
export function useTimesheetEmployees(onlyOwnTeams = false, showAllEmployees = false): Employee[] {
  const profile = useProfile();
  const { data } = useLocationMembers(!showAllEmployees);
  const { teams } = useTeamsData(onlyOwnTeams);
  const members = getPickableMembers(data?.members ?? []);
  const people: Employee[] = [
    { ...profile, __typename: TYPENAME_ACCOUNT },
    ...members.map(({ account, accountRole }) => ({ ...account, accountRole, __typename: TYPENAME_ACCOUNT }) as const),
    ...teams.map(({ teamLead }) => teamLead),
  ];
  return people.filter(({ id }, index) => people.findIndex((other) => other.id === id) === index);
}

/** Whether all are read from whom `useTimesheetEmployees` and `useTeamsData` choose, for a picker. */
export function useWorkerSource(showAllEmployees: boolean) {
  const unread = [useTeams(), useLocationMembers(!showAllEmployees)].filter(({ data }) => !data);
  const failed = unread.filter(({ error }) => error);
  const loading = unread.some((source) => source.loading);
  return {
    loading,
    loaded: !loading && failed.length === 0,
    error: failed[0]?.error,
    refetch: () => Promise.all(failed.map(({ refetch }) => refetch())),
  };
}

export const useCreateTeam = change(CREATE_TEAM, 'teams');
export const useEditTeam = change(EDIT_TEAM, 'teams');
export const useDeleteTeam = change(DELETE_TEAM, 'teams');
