import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { TEAM_MEMBERS, TEAMS } from '../../../backend/features/hours/records';
import { openFarm } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { GET_TEAMS } from '@/farm/teams/documents';
import { press } from '@/lib/testing/press';
import { SaveTeamScreen } from './SaveTeamScreen';
import { TeamsSettingsScreen } from './TeamsSettingsScreen';

// Dragging needs a compiler that tests do without: here the rows only stand there.
vi.mock('react-native-sortables', () => ({
  default: {
    Grid: ({ data, renderItem }: { data: { id: string }[]; renderItem: (row: object) => ReactNode }) =>
      data.map((item) => <div key={item.id}>{renderItem({ item })}</div>),
  },
}));

async function openTeam() {
  const { client, store } = openFarm();
  const { data } = await client.query({ query: GET_TEAMS, variables: { locationId: store.find(TEAMS)[0].farmId } });
  return openScreen(SaveTeamScreen, { team: data!.getTeams[0]! });
}

test('whom a colleague adds meanwhile stays in the team, and who is sent twice is there once', async () => {
  const { store, line, went } = await openTeam();
  const [{ id, farmId, memberIds }] = store.find(TEAMS);
  await press('Add person');
  expect(screen.getAllByLabelText('ID').at(-1)).toHaveProperty('value', '008');
  fireEvent.change(screen.getAllByLabelText('Name').at(-1)!, { target: { value: 'Anh Pham' } });
  const colleagues = store.add(TEAM_MEMBERS, { farmId, fullName: 'Olga Petrova', customId: '009', position: 4 });
  store.change(TEAMS, id, { memberIds: [...memberIds, colleagues.id] });
  line.meanwhile.EditTeam = () => (line.losesAnswers = true);
  await press('Save');
  await press('OK');
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  const names = store.get(TEAMS, id)!.memberIds.map((one) => store.get(TEAM_MEMBERS, one)!.fullName.split(' ')[0]);
  expect(names.toString().split(',').sort()).toEqual(['Anh', 'Ioana', 'Linh', 'Marta', 'Olga', 'Tomasz']);
});

test('the number that was proposed for a new one goes to nobody else, though a colleague has given it away since', async () => {
  const { store } = await openTeam();
  const [{ id, farmId, memberIds }, other] = store.find(TEAMS);
  await press('Add person');
  fireEvent.change(screen.getAllByLabelText('Name').at(-1)!, { target: { value: 'Anh Pham' } });
  const olga = store.add(TEAM_MEMBERS, { farmId, fullName: 'Olga Petrova', customId: '008', position: 4 });
  store.change(TEAMS, other.id, { memberIds: [...other.memberIds, olga.id] });
  await press('Save');
  await press('OK');
  await screen.findByText('Team member IDs already used: 008');
  expect(store.get(TEAMS, id)!.memberIds).toEqual(memberIds);
});

test('two of one number can not be saved', async () => {
  await openTeam();
  fireEvent.change((await screen.findAllByLabelText('ID'))[0]!, { target: { value: '005' } });
  await screen.findByText('Team member IDs already used: 005');
  expect(screen.getByText('Save').closest('[aria-disabled="true"], :disabled')).not.toBeNull();
});

test('a farm with teams and no signal is not asked to add one', async () => {
  const { line } = openScreen(TeamsSettingsScreen);
  line.meanwhile.GetTeams = () => (line.isCut = true);
  await screen.findByText('Retry');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Apple pickers');
});

test('crew changes the team that it leads, and finds no button that the server would refuse', async () => {
  openScreen(TeamsSettingsScreen, undefined, { person: 'crew' });
  await screen.findByText('Berry pickers');
  expect(screen.queryByText('Add')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: /^More/ })); // one for all
  await screen.findByText('Edit');
  expect(screen.queryByText('Delete')).toBeNull();
});

test('crew of a farm without teams is not sent to a button that only managers have', async () => {
  const { store } = openScreen(TeamsSettingsScreen, undefined, { person: 'crew' });
  for (const { id } of store.find(TEAMS)) store.remove(TEAMS, id);
  await screen.findByText('No data');
});
