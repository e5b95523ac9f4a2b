import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { compareNames } from '@/i18n';
import { toggleId } from '@/ui/forms/options/options';
import type { Employee, Team, WorkerRef } from './people';

/** Who takes part. The picker brings people and whole teams; each of them can be unticked again. */
export type WorkerChoice = {
  /** Chosen in the picker, whoever of them is ticked */
  teamIds: string[];
  employeeIds: string[];
  /** Ticked people with an account, whether or not they lead a team */
  teamLeadIds: string[];
  /** Ticked crew members */
  teamMemberIds: string[];
};

export const NOBODY: WorkerChoice = { teamIds: [], employeeIds: [], teamLeadIds: [], teamMemberIds: [] };

/** What the picker has changed: all of the chosen people and teams are ticked. */
export const chooseWorkers = (teams: readonly Team[], employeeIds: string[]): WorkerChoice => ({
  teamIds: teams.map(({ id }) => id),
  employeeIds,
  teamLeadIds: employeeIds,
  teamMemberIds: teams.flatMap(({ teamMembers }) => teamMembers.map(({ id }) => id)),
});

/** The choice of a stored record, which names those who took part */
export const restoreChoice = ({ teamIds, teamLeadIds, teamMemberIds }: Omit<WorkerChoice, 'employeeIds'>) => ({
  teamIds,
  employeeIds: teamLeadIds,
  teamLeadIds,
  teamMemberIds,
});

/** Just these people. Crew members bring their teams along. */
export function chooseOnly(workers: readonly WorkerRef[]): WorkerChoice {
  const getIds = (typename: WorkerRef['__typename']) =>
    workers.filter(({ __typename }) => __typename === typename).map(({ id }) => id);
  return restoreChoice({
    teamIds: [],
    teamLeadIds: getIds(TYPENAME_ACCOUNT),
    teamMemberIds: getIds(TYPENAME_TEAM_MEMBER),
  });
}

export const isTicked = (choice: WorkerChoice, { __typename, id }: WorkerRef): boolean =>
  (__typename === TYPENAME_TEAM_MEMBER ? choice.teamMemberIds : choice.teamLeadIds).includes(id);

/** Who is ticked alone, if he has an account */
export const getOnlyId = ({ teamLeadIds, teamMemberIds }: WorkerChoice): string | undefined =>
  teamLeadIds.length + teamMemberIds.length === 1 ? teamLeadIds[0] : undefined;

export const toggleWorker = (choice: WorkerChoice, { __typename, id }: WorkerRef): WorkerChoice =>
  __typename === TYPENAME_TEAM_MEMBER
    ? { ...choice, teamMemberIds: toggleId(choice.teamMemberIds, id) }
    : { ...choice, teamLeadIds: toggleId(choice.teamLeadIds, id) };

/** Chosen teams, and those to which somebody ticked belongs by now */
export const getChosenTeams = (choice: WorkerChoice, teams: readonly Team[]): Team[] =>
  teams.filter(
    ({ id, teamMembers }) => choice.teamIds.includes(id) || teamMembers.some((member) => isTicked(choice, member)),
  );

/** Somebody who takes part, as hours name him: crew members with their team and its lead */
type ChosenWorker = { teamLeadId: string; teamMemberId?: string; teamId?: string };

/** Those who are ticked and may take part: people with an account first, then the crews. */
export function getChosenWorkers(
  choice: WorkerChoice,
  teams: readonly Team[],
  isIgnored: (worker: WorkerRef) => boolean = () => false,
): ChosenWorker[] {
  const takesPart = (worker: WorkerRef) => isTicked(choice, worker) && !isIgnored(worker);
  return [
    ...choice.teamLeadIds
      .filter((id) => takesPart({ __typename: TYPENAME_ACCOUNT, id }))
      .map((teamLeadId) => ({ teamLeadId })),
    ...teams.flatMap(({ id: teamId, teamLead, teamMembers }) =>
      teamMembers.filter(takesPart).map(({ id }) => ({ teamLeadId: teamLead.id, teamMemberId: id, teamId })),
    ),
  ];
}

export const isSameWorker = (a: WorkerRef, b: WorkerRef): boolean => a.__typename === b.__typename && a.id === b.id;

/** Those of them who are in none of the cards: they have left their team, or the farm. */
export const findUnlisted = <Person extends WorkerRef>(people: readonly Person[], cards: readonly WorkerCard[]) =>
  people.filter(
    (person) =>
      !cards.some(
        ({ lead, teams }) =>
          (lead && isSameWorker(lead, person)) ||
          teams.some(({ teamMembers }) => teamMembers.some((member) => isSameWorker(member, person))),
      ),
  );

/** Those who are shown together: a lead, where he was chosen himself, and chosen teams of his */
type WorkerCard = { leadId: string; lead?: Employee; teams: Team[] };

/** First a card for everybody with an account who was chosen, then one for each lead who was not. */
export function makeWorkerCards(
  choice: WorkerChoice,
  teams: readonly Team[],
  employees: readonly Employee[],
): WorkerCard[] {
  const byName = getChosenTeams(choice, teams).sort((a, b) => compareNames(a.name, b.name));
  const ledBy = (leadId: string) => byName.filter(({ teamLead }) => teamLead.id === leadId);
  const leads = employees.filter(({ id }) => choice.employeeIds.includes(id)).sort((a, b) => a.id.localeCompare(b.id));
  const others = new Set(byName.map(({ teamLead }) => teamLead.id));
  for (const { id } of leads) others.delete(id);
  return [
    ...leads.map((lead) => ({ leadId: lead.id, lead, teams: ledBy(lead.id) })),
    ...[...others].map((leadId) => ({ leadId, teams: ledBy(leadId) })),
  ];
}
