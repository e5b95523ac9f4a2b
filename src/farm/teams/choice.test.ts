import { expect, test } from 'vitest';
import { chooseWorkers, getChosenWorkers, makeWorkerCards, NOBODY, restoreChoice, toggleWorker } from './choice';
import type { Employee, Team, TeamMember } from './people';

const member = (id: string) => ({ __typename: 'TeamMember', id }) as TeamMember;
const lead = (id: string) => ({ __typename: 'Account', id }) as Employee;
const team = (id: string, name: string, leadId: string, ...members: string[]) =>
  ({ id, name, teamLead: lead(leadId), teamMembers: members.map(member) }) as unknown as Team;

const [pears, apples, berries] = [
  team('1', 'Pears', 'x', 'a', 'b'),
  team('2', 'Apples', 'x', 'c'),
  team('3', 'Berries', 'y', 'd'),
];
const teams = [pears, apples, berries];
const employees = ['z', 'x', 'y'].map(lead);

const nameWorkers = (...args: Parameters<typeof getChosenWorkers>) =>
  getChosenWorkers(...args).map(({ teamLeadId, teamMemberId }) => teamMemberId ?? teamLeadId);

test('a chosen team is ticked whole, each of its crew can be unticked, and the next change of the teams ticks all again', () => {
  const choice = toggleWorker(chooseWorkers([pears], ['z']), member('a'));
  expect(nameWorkers(choice, teams)).toEqual(['z', 'b']);
  expect(getChosenWorkers(choice, teams)[1]).toEqual({ teamLeadId: 'x', teamMemberId: 'b', teamId: '1' });
  expect(nameWorkers(chooseWorkers([pears, berries], ['z']), teams)).toEqual(['z', 'a', 'b', 'd']);
});

test('who may not take part is left out until he may, and whoever was unticked stays so', () => {
  const choice = toggleWorker(chooseWorkers([pears, apples], []), member('a'));
  expect(nameWorkers(choice, teams, ({ id }) => id === 'b')).toEqual(['c']);
  expect(nameWorkers(choice, teams)).toEqual(['b', 'c']);
});

test('somebody who has changed his team since a record was written is shown in the new one', () => {
  const choice = restoreChoice({ teamIds: ['2'], teamLeadIds: [], teamMemberIds: ['d'] });
  expect(makeWorkerCards(choice, teams, employees).flatMap((card) => card.teams)).toEqual([apples, berries]);
});

test.each([
  [NOBODY, []],
  [chooseWorkers([berries], []), [[undefined, 'Berries']]],
  [
    chooseWorkers(teams, ['x']),
    [
      ['x', 'Apples', 'Pears'],
      [undefined, 'Berries'],
    ],
  ],
  [chooseWorkers([], ['z', 'x']), [['x'], ['z']]],
])('cards, case %#', (choice, cards) => {
  const shown = makeWorkerCards(choice, teams, employees);
  expect(shown.map((card) => [card.lead?.id, ...card.teams.map(({ name }) => name)])).toEqual(cards);
});
