import type { FullHarvest } from '@/farm/harvests/data';
import { formatUserName } from '@/ui/people/UserPic';

/** Who picked it: each lead with the teams that he leads, then all other teams */
export function writeTeams(
  { teams, teamLeads }: Pick<FullHarvest, 'teams' | 'teamLeads'>,
  teamsOfFarm: readonly { id: string; teamLead: { id: string } }[],
): string {
  const getLead = ({ id }: { id: string }) => teamsOfFarm.find((team) => team.id === id)?.teamLead.id;
  const leads = [...(teamLeads ?? [])].sort((a, b) => a.id.localeCompare(b.id));
  const led = leads.flatMap(({ id, firstName, lastName, email }) => [
    formatUserName(firstName, lastName, email),
    ...(teams ?? []).filter((team) => getLead(team) === id).map(({ name }) => name),
  ]);
  const others = (teams ?? []).filter((team) => !leads.some(({ id }) => id === getLead(team)));
  return [...led, ...others.map(({ name }) => name)].filter(Boolean).join(', ');
}
