import type { FullHarvest } from '@/farm/harvests/data';
import { formatUserName } from '@/ui/people/UserPic';

type TeamOfFarm = { id: string; teamLead: { id: string } };

/**
 * Who picked it: each lead with the teams that he leads, then all other teams. Of the farm's teams only those that the reader
 * sees; one that was deleted since is told by the name on the record.
 */
export function writeTeams(
  harvest: Pick<FullHarvest, 'teams' | 'teamLeads'>,
  teamsOfFarm: readonly TeamOfFarm[],
  seen: readonly TeamOfFarm[],
): string {
  const hidden = teamsOfFarm.filter(({ id }) => !seen.some((team) => team.id === id));
  const teams = (harvest.teams ?? []).filter(({ id }) => !hidden.some((team) => team.id === id));
  const leads = (harvest.teamLeads ?? [])
    .filter(({ id }) => !hidden.some(({ teamLead }) => teamLead.id === id))
    .sort((a, b) => a.id.localeCompare(b.id));
  const getLead = ({ id }: { id: string }) => seen.find((team) => team.id === id)?.teamLead.id;
  const led = leads.flatMap(({ id, firstName, lastName, email }) => [
    formatUserName(firstName, lastName, email),
    ...teams.filter((team) => getLead(team) === id).map(({ name }) => name),
  ]);
  const others = teams.filter((team) => !leads.some(({ id }) => id === getLead(team)));
  return [...led, ...others.map(({ name }) => name)].filter(Boolean).join(', ');
}
