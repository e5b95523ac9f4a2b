import { act, waitFor } from '@testing-library/react';
import { addHours } from 'date-fns/addHours';
import { expect, test } from 'vitest';
import { TEAMS, TIMESHEETS } from '../../../backend/features/hours/records';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { useMoveMember, useReorderCrew } from '../teams/changes';
import { useCreateTeam, useDeleteTeam, useTeams } from '../teams/data';
import { useOpenClockIns } from './clockIns';
import {
  useClockInTimesheets,
  useClockOutTimesheets,
  useDeleteTimesheet,
  useEditSubmittedTimesheets,
  useSubmitTimesheets,
  useTimesheetsPaginated,
  useTimesheetStats,
} from './data';
import { useCreateTimesheetSettings, useEditTimesheetSettings, useTimesheetSettings } from './settings';

/** Everybody's hours, of which there are three pages */
async function openHours() {
  const farm = await openHook(() => ({
    list: useTimesheetsPaginated({}),
    figures: useTimesheetStats({}).stats,
    clockIns: useOpenClockIns(),
    teams: useTeams().data,
    settings: useTimesheetSettings().data,
    clockIn: useClockInTimesheets(),
    clockOut: useClockOutTimesheets(),
    submit: useSubmitTimesheets(),
    edit: useEditSubmittedTimesheets(),
    remove: useDeleteTimesheet(),
    createSettings: useCreateTimesheetSettings(),
    editSettings: useEditTimesheetSettings(),
    createTeam: useCreateTeam(),
    deleteTeam: useDeleteTeam(),
    reorderCrew: useReorderCrew(),
    moveMember: useMoveMember(),
  }));
  const { store, result, client } = farm;
  const own = { farmId: store.find(TEAMS)[0].farmId, teamLeadId: farm.context.callerId };
  for (let day = 1; day <= 25; day++) {
    const startTime = `2025-03-${String(day).padStart(2, '0')}T06:00:00Z`;
    store.add(TIMESHEETS, { ...own, startTime, endTime: startTime.replace('06:', '14:'), workLogs: [] });
  }
  await waitFor(() => expect(result.current.list.rows).toHaveLength(10));
  await act(() => result.current.list.refresh());
  await act(() => result.current.list.loadMore());
  await waitFor(() => expect(result.current.list.rows).toHaveLength(20));
  await expectFresh(client, 'GetTimesheets');
  return farm;
}

type Farm = Awaited<ReturnType<typeof openHours>>;
const anHourAgo = addHours(new Date(), -1).toISOString();
const work = ({ context }: Farm, day = '2025-02-03') => ({
  teamLeadId: context.callerId,
  startTime: `${day}T06:00:00Z`,
  endTime: `${day}T14:00:00Z`,
  workLogs: [],
});
const SETTINGS = { subtractLunchTime: true, minDurationForSubtractingLunch: 300, lunchTimeDuration: 30 };

const CHANGES: Record<string, (farm: Farm) => Promise<unknown>> = {
  'somebody clocks in and out': async (farm) => {
    const { result, context } = farm;
    const person = { teamLeadId: context.callerId, startTime: anHourAgo };
    const [{ id }] = (await result.current.clockIn({ input: [person] })) as { id: string }[];
    await waitFor(() => expect(result.current.clockIns.some((clockIn) => clockIn.id === id)).toBe(true));
    await result.current.clockOut({ input: [{ ...person, id, endTime: new Date().toISOString() }] });
  },
  'hours are submitted': (farm) => farm.result.current.submit({ input: [work(farm)] }),
  'hours are corrected': (farm) =>
    farm.result.current.edit({ input: [{ ...work(farm), id: farm.result.current.list.rows[3]!.id }] }),
  'hours are deleted': ({ result }) => result.current.remove({ timesheetId: result.current.list.rows[3]!.id }),
  'lunch is another': ({ result }) =>
    result.current.settings?.getTimesheetSettings
      ? result.current.editSettings({ input: SETTINGS })
      : result.current.createSettings({ input: SETTINGS }),
  'a team is made': ({ result, context }) =>
    result.current.createTeam({ input: { name: 'New', teamLeadId: context.callerId, teamMemberInput: [] } }),
  'a team is deleted': ({ result }) => result.current.deleteTeam({ teamId: result.current.teams![0]!.id }),
  'a crew has another order': ({ result }) => {
    const [{ id, teamMembers }] = result.current.teams as [NonNullable<typeof result.current.teams>[number]];
    return result.current.reorderCrew(id, teamMembers.map((member) => member.id).reverse());
  },
  'somebody changes his team': ({ result }) => {
    const [from, to] = result.current.teams!;
    return result.current.moveMember(from!.teamMembers[0]!, to!.id);
  },
};

test.each(Object.keys(CHANGES))('nothing old stays on screen, and nobody loses his place: %s', async (name) => {
  const farm = await openHours();
  await act(() => CHANGES[name]!(farm));
  await expectFresh(farm.client, 'GetTimesheets');
  await waitFor(() => expect(farm.result.current.list.rows.length).toBeGreaterThanOrEqual(20));
  const { store, result } = farm;
  const newest = [...store.find(TIMESHEETS)].sort((a, b) => (a.startTime < b.startTime ? 1 : -1));
  await waitFor(() =>
    expect(result.current.list.rows.map(({ id, endTime }) => [id, endTime])).toEqual(
      newest.slice(0, result.current.list.rows.length).map(({ id, endTime }) => [id, endTime]),
    ),
  );
});
