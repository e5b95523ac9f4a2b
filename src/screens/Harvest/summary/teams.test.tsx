import { expect, test } from 'vitest';
import type { FullHarvest } from '@/farm/harvests/data';
import { writeTeams } from './teams';

test('crew reads of its own teams and of those that were deleted since, all others of every team', () => {
  const lead = (id: string) => ({ id, firstName: id, lastName: '' });
  const team = (id: string, leadId: string) => ({ id, name: `Team ${id}`, teamLead: { id: leadId } });
  const [own, other, deleted] = [team('1', 'Piotr'), team('2', 'Anna'), team('3', 'Anna')];
  const harvest = { teams: [own, other, deleted], teamLeads: [lead('Piotr'), lead('Anna')] } as unknown as FullHarvest;
  expect(writeTeams(harvest, [own, other], [own, other])).toBe('Anna, Team 2, Piotr, Team 1, Team 3');
  expect(writeTeams(harvest, [own, other], [own])).toBe('Piotr, Team 1, Team 3');
  expect(writeTeams({ ...harvest, teams: [other] }, [own, other], [])).toBe('');
});
