import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { useFarmCreated, useLocation } from '@/core/currentFarm';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { JobRunStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { openFarm } from '@/core/testing/openFarm';
import { GET_FIELDS } from '@/farm/fields/documents';
import { type JobRun, useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { IntlProvider } from '@/i18n';
import { openLayer } from '@/lib/openLayers';
import { showAlert } from '@/platform/alert';
import type { PlatformCall } from '@/platform/calls';
import type { PushData } from '@/platform/push';
import { AppHeader } from '@/ui/headers/AppHeader';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { MEMBERS } from '../../backend/access';
import { FARMS, newFarm } from '../../backend/features/farms';
import { FIELDS } from '../../backend/features/fields/fields';
import type { Store } from '../../backend/store/store';
import { useAppNavigation } from '@/ui/navigation';
import { useSavingReport, useScreenRest } from '@/ui/savingScreen';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { RootNavigator } from './RootNavigator';

/** Stands in for the screen that a farm is created on. */
function CreateFarm() {
  const onCreated = useFarmCreated();
  return <button onClick={() => void onCreated({ id: 'new' })}>Created</button>;
}
function Settings() {
  const navigation = useAppNavigation();
  return (
    <>
      <h1>Settings of {useLocation().name}</h1>
      <button onClick={() => navigation.push('LocationSettings')}>Deeper</button>
      <button onClick={() => navigation.navigate('Harvest')}>To the harvest</button>
    </>
  );
}
function Team() {
  const navigation = useAppNavigation();
  const [name, setName] = useState('');
  useFormGuard(name);
  const [isSaving, setSaving] = useState(false);
  useSavingReport(isSaving);
  useScreenRest();
  return (
    <>
      <AppHeader />
      <button onClick={() => setSaving(!isSaving)}>Save or fail</button>
      <input aria-label="Team" value={name} onChange={({ target }) => setName(target.value)} />
      <button onClick={() => navigation.navigate('InviteMember')}>Invite somebody</button>
    </>
  );
}
function Notifications() {
  const navigation = useAppNavigation();
  return (
    <>
      <OtherScreen route={{ name: 'NotificationCenter' }} />
      <button onClick={() => navigation.navigate('SaveTeam')}>To a team</button>
      <button onClick={() => navigation.navigate('Harvest')}>All done</button>
      <button onClick={() => navigation.navigate('JobRunning', { job: {} as Job })}>Resume the run</button>
      <button
        onClick={() => navigation.reset({ routes: [navigation.getState().routes[0], { name: 'Profile' }] } as never)}
      >
        Make a job
      </button>
      <button onClick={() => navigation.popTo('SaveTeam')}>Give it up</button>
      <button onClick={() => navigation.reset({ routes: [navigation.getState().routes[0]] } as never)}>
        To the tabs
      </button>
    </>
  );
}
/** All other screens and tabs: their name, below the header that leads on */
function OtherScreen({ route }: { route: { name: string } }) {
  return (
    <>
      <AppHeader />
      <h1>This is {route.name}</h1>
    </>
  );
}
function OtherTab() {
  return <LocationHeader />;
}
vi.mock('./screens', async (load) => {
  const { screens, tabScreens } = await load<typeof import('./screens')>();
  const built = {
    CreateLocation: async () => CreateFarm,
    LocationSettings: async () => Settings,
    NotificationCenter: async () => Notifications,
    JobRunning: async () => Notifications,
    SaveTeam: async () => Team,
  };
  const fill = (table: object, component: unknown) =>
    Object.fromEntries(Object.keys(table).map((name) => [name, async () => component]));
  return { screens: { ...fill(screens, OtherScreen), ...built }, tabScreens: fill(tabScreens, OtherTab) };
});

const { tilloraCalls: calls, tilloraPush: deliver } = globalThis as unknown as {
  tilloraCalls: PlatformCall[];
  tilloraPush: (data: PushData) => void;
};
const getScreenViews = () => calls.flatMap(({ action, details }) => (action === 'logScreen' ? details : []));
const press = (name: string, role = 'button') => act(async () => screen.getByRole(role, { name }).click());

async function openApp(
  initialRouteName: 'Main' | 'CreateLocation' = 'Main',
  prepare?: (store: Store) => void,
  person?: string,
) {
  const { Providers, ...farm } = openFarm(person);
  prepare?.(farm.store);
  render(
    <IntlProvider>
      <Providers>
        <RootNavigator initialRouteName={initialRouteName} />
      </Providers>
    </IntlProvider>,
  );
  await screen.findByRole('button', { name: initialRouteName === 'Main' ? 'Solberg gård' : 'Created' });
  return farm;
}

beforeEach(() => {
  calls.length = 0;
  localStorage.clear();
});

test('every change of the screen in front is reported once', async () => {
  await openApp();
  await press('Jobs', 'tab');
  await press('Notifications');
  await press('Back');
  expect(getScreenViews()).toEqual(['Fields', 'Jobs', 'NotificationCenter', 'Jobs']);
});

test('a tab is reached by its name, and closes all that lies above it', async () => {
  await openApp();
  await press('Farm settings');
  await press('Deeper');
  await act(async () => screen.getAllByText('To the harvest').at(-1)!.click());
  expect(screen.queryByText('Deeper')).toBeNull();
  screen.getByRole('tab', { name: 'Harvest', selected: true });
});

test('before anything else a farm gets its first field', async () => {
  await openApp('Main', (store) => store.find(FIELDS).forEach(({ id }) => store.remove(FIELDS, id)));
  const isDisabled = (name: string) => screen.getByRole('tab', { name }).getAttribute('aria-disabled') === 'true';
  await waitFor(() => expect(['Fields', 'Jobs', 'More'].map(isDisabled)).toEqual([false, true, true]));
  await press('Add or create');
  expect(getScreenViews()).toEqual(['Fields', 'DrawField']);
});

test('a tapped push message opens the notifications of its farm, and closes what lies on top', async () => {
  const { store } = await openApp();
  await press('More', 'tab');
  await screen.findByRole('menuitem', { name: 'Hours' });
  const vineyard = store.find(FARMS).find(({ name }) => name === 'Viña Solberg')!;
  await act(async () => deliver({ locationId: vineyard.id }));
  await screen.findByText('This is NotificationCenter');
  expect(screen.queryByRole('menuitem')).toBeNull();
  await press('Back');
  await screen.findByRole('button', { name: 'Viña Solberg' });
});

test('what lies under a tapped message stays with its farm, and so does the user once he is back', async () => {
  const { store } = await openApp();
  await press('Farm settings');
  await screen.findByText('Settings of Solberg gård');
  const vineyard = store.find(FARMS).find(({ name }) => name === 'Viña Solberg')!;
  await act(async () => deliver({ locationId: vineyard.id }));
  await screen.findByText('This is NotificationCenter');
  screen.getByText('Settings of Solberg gård');
  await press('Back');
  screen.getByText('Settings of Solberg gård');
  await screen.findByRole('button', { name: 'Solberg gård', hidden: true }); // the tabs below
});

test("a form under a tapped message is no other record's, and is in front again once the message is dealt with", async () => {
  await openApp();
  const getTeams = () => screen.queryAllByLabelText<HTMLInputElement>('Team').map(({ value }) => value);
  for (const name of ['Pickers', 'Pruners']) {
    await act(async () => deliver({}));
    await act(async () => screen.getAllByText('To a team').at(-1)!.click());
    await waitFor(() => expect(getTeams().at(-1)).toBe(''));
    fireEvent.change(screen.getAllByLabelText('Team').at(-1)!, { target: { value: name } });
  }
  expect(getTeams()).toEqual(['Pickers', 'Pruners']);
  for (const way of ['All done', 'To the tabs']) {
    await act(async () => deliver({}));
    await act(async () => screen.getAllByText(way).at(-1)!.click());
    expect(getTeams()).toEqual(['Pickers', 'Pruners']);
    expect(screen.getAllByLabelText('Team').at(-1)!.closest('[inert]')).toBeNull();
  }
});

test('a form is still there when the run that its banner led to is done, and nobody loses it on the way back to one', async () => {
  await openApp();
  const job = { id: '1', jobType: JobTypeEnum.Spraying } as Job;
  await act(async () => useJobTrackingStore.setState({ job, run: { status: JobRunStatusEnum.Running } as JobRun }));
  const pressLast = (text: string | RegExp) => act(async () => screen.getAllByText(text).at(-1)!.click());
  const openRun = () => pressLast(/^Recording/);
  const fillIn = async (name: string) => {
    await pressLast('To a team');
    fireEvent.change(screen.getAllByLabelText('Team').at(-1)!, { target: { value: name } });
  };
  const getTeams = () => screen.queryAllByLabelText<HTMLInputElement>('Team').map(({ value }) => value);
  await press('Notifications');
  await fillIn('Pickers');
  await openRun();
  await fillIn('Pruners');
  await act(async () => deliver({}));
  await fillIn('Packers');
  await openRun();
  await press('Discard');
  expect(getTeams()).toEqual(['Pickers', 'Pruners']);
  await pressLast('Invite somebody');
  await openRun();
  await press('Continue editing');
  expect(getTeams()).toEqual(['Pickers', 'Pruners']);
  await openRun();
  await press('Discard');
  await pressLast('All done');
  expect(getTeams()).toEqual(['Pickers']);
  act(() => useJobTrackingStore.setState({ job: null, run: null }));
});

test("the banner leads out of a form's calendar, and waits like the arrow while the form saves", async () => {
  await openApp();
  const job = { id: '1', jobType: JobTypeEnum.Spraying } as Job;
  await act(async () => useJobTrackingStore.setState({ job, run: { status: JobRunStatusEnum.Running } as JobRun }));
  const pressLast = (text: string | RegExp) => act(async () => screen.getAllByText(text).at(-1)!.click());
  const closeCalendar = vi.fn();
  const leaveCalendar = openLayer(closeCalendar);
  await pressLast(/^Recording/);
  expect(closeCalendar).toHaveBeenCalledOnce();
  leaveCalendar();
  await pressLast('To a team');
  fireEvent.change(screen.getByLabelText('Team'), { target: { value: 'Pickers' } });
  await pressLast('Save or fail');
  await pressLast(/^Recording/);
  await pressLast('Save or fail');
  expect(screen.getByLabelText<HTMLInputElement>('Team').value).toBe('Pickers');
  await pressLast(/^Recording/);
  await press('Discard');
  expect(screen.queryByLabelText('Team')).toBeNull();
  act(() => useJobTrackingStore.setState({ job: null, run: null }));
});

test('a form outlives the job that is given up, made or resumed from a message above it', async () => {
  await openApp();
  const pressLast = (text: string) => act(async () => screen.getAllByText(text).at(-1)!.click());
  const getTeam = () => screen.getByLabelText<HTMLInputElement>('Team');
  await press('Notifications');
  await pressLast('Resume the run');
  await pressLast('To a team');
  fireEvent.change(getTeam(), { target: { value: 'Pickers' } });
  await act(async () => deliver({}));
  await pressLast('Give it up');
  expect(getTeam().closest('[inert]')).not.toBeNull();
  await pressLast('Make a job');
  await screen.findByText('This is Profile');
  expect(getTeam().value).toBe('Pickers');
  await press('Back');
  await pressLast('Resume the run');
  expect(getTeam().value).toBe('Pickers');
  expect(getTeam().closest('[inert]')).toBeNull();
});

test('who is no longer on a farm leaves its screens as soon as something is refused', async () => {
  const { store, context, client } = await openApp();
  await press('Farm settings');
  await screen.findByText('Settings of Solberg gård');
  const farm = store.find(FARMS).find(({ name }) => name === 'Solberg gård')!;
  for (const { id } of store.find(MEMBERS, { accountId: context.callerId, farmId: farm.id })) store.remove(MEMBERS, id);
  const read = { query: GET_FIELDS, variables: { locationId: farm.id }, ...AS_IT_IS_NOW };
  await act(() => client.query(read).catch(() => showAlert('Server Error', 'Unable to save')));
  await screen.findByRole('button', { name: 'Solberg Obsthof', hidden: true });
  expect(screen.queryByText(/^Settings/)).toBeNull();
  screen.getByText('Unable to save'); // or he would think that it is
});

test('after a farm was created its form is left, also when the farm list stays away', async () => {
  const { line } = await openApp('CreateLocation');
  line.isCut = true;
  await press('Created');
  await screen.findByRole('alertdialog', { name: 'Network Error' });
  await waitFor(() => expect(screen.queryByText('Created')).toBeNull());
  screen.getByRole('tab', { name: 'Fields' });
});

test('whose first farm was created without a signal finds it with the next one', async () => {
  const { line, store, context } = await openApp('CreateLocation', undefined, 'new');
  line.isCut = true;
  await press('Created');
  const retry = await screen.findByText('Retry');
  const farm = store.add(FARMS, newFarm({ name: 'Berg' }));
  store.add(MEMBERS, { farmId: farm.id, accountId: context.callerId, role: 'FARMER' });
  line.isCut = false;
  await act(async () => retry.click());
  await screen.findByRole('button', { name: 'Berg' });
});
