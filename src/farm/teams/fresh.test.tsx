import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { TEAMS } from '../../../backend/features/hours/records';
import { useSave } from '@/core/graphql/useSave';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { useCreateTeam, useDeleteTeam, useEditTeam, useTeams } from './data';

async function openTeams() {
  const farm = await openHook(() => ({
    teams: useTeams().data,
    save: useSave().save,
    createTeam: useCreateTeam(),
    editTeam: useEditTeam(),
    deleteTeam: useDeleteTeam(),
  }));
  const { result, store } = farm;
  const getNames = () => result.current.teams?.map(({ name }) => name);
  await waitFor(() => expect(getNames()).toHaveLength(2));
  const [{ id: teamId, teamLeadId }] = store.find(TEAMS);
  const input = { teamLeadId, name: 'Pruners', teamMemberInput: [] };
  return { ...farm, getNames, teamId, input };
}

test('the form of a new team leads back to a list that has it, also on a slow line', async () => {
  const { result, line, client, getNames, input, teamId } = await openTeams();
  line.delay = 100;
  let shown: string[] | undefined;
  const leave = () => void (shown = getNames());
  const create = (key: string) => result.current.createTeam({ input }, key);
  await act(() => result.current.save(create, 'errors.createTeamSettings.message', leave));
  expect(shown).toContain('Pruners');
  await act(() => result.current.deleteTeam({ teamId }));
  await expectFresh(client);
  expect(getNames()).toHaveLength(2);
});

test('a changed team shows in the list at once, also where that can not be read again', async () => {
  const { result, line, getNames, input, teamId } = await openTeams();
  line.meanwhile.GetTeams = () => (line.isCut = true);
  await act(() => result.current.editTeam({ teamId, input }));
  expect(getNames()).toContain('Pruners');
  await waitFor(() => expect(line.isCut).toBe(true));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getNames()).toContain('Pruners');
});
