import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { ACCOUNTS, findAccountByEmail } from '../people/accounts';
import { TEAM_MEMBERS, TEAMS, TIMESHEETS, type TeamRecord } from './records';

const TEAM = '{ id name teamLead { firstName } teamMembers { id fullName customId position } }';
const GET = `query ($locationId: ID!) { getTeams(locationId: $locationId) ${TEAM} }`;
const EDIT = `mutation ($locationId: ID!, $teamId: ID!, $input: TeamInput!) {
  team: editTeam(locationId: $locationId, teamId: $teamId, input: $input) ${TEAM} }`;
const DELETE =
  'mutation ($locationId: ID!, $teamId: ID!) { deleteTeam(locationId: $locationId, teamId: $teamId) { id } }';

function openTeams(person?: string) {
  const backend = openBackend(person);
  const { store, ask } = backend;
  const locationId = store.first(FARMS, { name: 'Solberg gård' })!.id;
  const [apples, berries] = store.find(TEAMS, { farmId: locationId });
  const inputOf = ({ name, teamLeadId, memberIds }: TeamRecord) => ({
    name,
    teamLeadId,
    teamMemberInput: memberIds.map((id) => ({ id, fullName: store.get(TEAM_MEMBERS, id)!.fullName })),
  });
  const edit = (teamId: string, input: object) => ask(EDIT, { locationId, teamId, input });
  const getCrews = async () =>
    Object.fromEntries(
      (await ask(GET, { locationId })).getTeams.map((team: any) => [
        team.name,
        team.teamMembers.map((member: any) => member.fullName.split(' ')[0]),
      ]),
    );
  return { ...backend, locationId, apples, berries, inputOf, edit, getCrews };
}

test('a crew is saved whole: who is new gets a place, who is left out leaves, who comes from another team is in one only', async () => {
  const { apples, berries, inputOf, edit, getCrews } = openTeams();
  const { teamMemberInput, ...input } = inputOf(apples);
  const [marta, tomasz] = teamMemberInput;
  const [elena] = inputOf(berries).teamMemberInput;
  const crew = [{ ...tomasz, position: 2 }, { ...marta, position: 0 }, { fullName: ' Anh ', position: 1 }, elena];
  await edit(apples.id, { ...input, teamMemberInput: crew });
  expect(await getCrews()).toEqual({
    'Apple pickers': ['Marta', 'Anh', 'Tomasz', 'Elena'],
    'Berry pickers': ['Andrei', 'Olena'],
  });
  await expect(edit(apples.id, { ...input, teamMemberInput: [marta, marta] })).rejects.toThrow('twice');
  await expect(edit(apples.id, { ...input, teamMemberInput: [{ fullName: ' ' }] })).rejects.toThrow('name');
});

test('a lead keeps his own team, but hands it to nobody and takes nobody from others', async () => {
  const { apples, berries, inputOf, edit, getCrews } = openTeams('crew');
  const own = inputOf(apples);
  const [elena] = inputOf(berries).teamMemberInput;
  await edit(apples.id, { ...own, teamMemberInput: [{ fullName: 'Anh' }] });
  expect(await getCrews()).toMatchObject({ 'Apple pickers': ['Anh'] });
  const refused: [string, object][] = [
    [apples.id, { ...own, teamLeadId: berries.teamLeadId }],
    [apples.id, { ...own, teamMemberInput: [elena] }],
    [berries.id, inputOf(berries)],
  ];
  for (const [teamId, input] of refused)
    await expect(edit(teamId, input)).rejects.toThrow('only the team that you lead');
});

test('an advisor leads no team, and a former lead may stay until another one is named', async () => {
  const { apples, inputOf, edit, store, getCrews } = openTeams();
  const { id: advisor } = findAccountByEmail(store, 'advisor@tillora.example')!;
  await expect(edit(apples.id, { ...inputOf(apples), teamLeadId: advisor })).rejects.toThrow('works on the farm');
  await openBackend('crew', store).ask('mutation { deleteAccount }');
  await edit(apples.id, { ...inputOf(apples), name: 'Pickers' });
  expect(Object.keys(await getCrews())).toEqual(['Pickers', 'Berry pickers']);
});

test('hours go on naming who worked, with his team: he has left it, it is deleted, and its lead is gone', async () => {
  const { apples, store, ask, locationId } = openTeams();
  const [teamMemberId] = apples.memberIds;
  const times = { startTime: '2026-05-04T05:00:00.000Z', endTime: '2026-05-04T13:00:00.000Z' };
  const whose = { farmId: locationId, teamLeadId: apples.teamLeadId, teamId: apples.id, teamMemberId };
  const { id } = store.add(TIMESHEETS, { ...whose, ...times, workLogs: [] });
  await openBackend('crew', store).ask('mutation { deleteAccount }');
  for (let time = 0; time < 2; time++) await ask(DELETE, { locationId, teamId: apples.id }); // the first answer was lost
  expect(store.get(ACCOUNTS, apples.teamLeadId)).toBeUndefined();
  expect((await ask(GET, { locationId })).getTeams).toMatchObject([{ name: 'Berry pickers' }]);
  expect(store.get(TIMESHEETS, id)).toMatchObject(whose);
});
