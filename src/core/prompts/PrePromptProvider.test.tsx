import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';
import { LocationContext } from '../currentFarm';
import type { AccountRoleEnum } from '../schema/enums';
import { usePrePromptAnswers } from './answers';
import { type PrePromptControls, usePrePromptControls } from './controls';
import { PrePromptProvider } from './PrePromptProvider';

const { push, locationPermission, openAppSettings, showAlert } = vi.hoisted(() => ({
  showAlert: vi.fn(),
  push: { getStatus: vi.fn(), requestPermission: vi.fn() },
  locationPermission: {
    getForeground: vi.fn(),
    requestForeground: vi.fn(),
    getBackground: vi.fn(),
    requestBackground: vi.fn(async () => 'denied'),
    onChange: vi.fn(),
  },
  openAppSettings: vi.fn(async () => {}),
}));
vi.mock('@/platform/alert', () => ({ showAlert }));
vi.mock('@/platform/push', () => ({ push }));
vi.mock('@/platform/permissions', () => ({ locationPermission, openAppSettings, hasAppSettings: false }));
vi.mock('@/platform/device', async (importReal) => {
  const { device } = await importReal<typeof import('@/platform/device')>();
  return { device: { ...device, system: 'ios' } };
});

beforeEach(() => {
  vi.clearAllMocks();
  push.getStatus.mockResolvedValue('notDetermined');
  push.requestPermission.mockResolvedValue('authorized');
  locationPermission.getForeground.mockResolvedValue('undetermined');
  locationPermission.getBackground.mockResolvedValue('undetermined');
  usePrePromptAnswers.setState({
    pushNotifications: 'undetermined',
    location: 'undetermined',
    locationBackground: 'undetermined',
  });
});

/** Opens a screen that calls one of the operations as screens do: when it is shown, and when the operation is renewed. */
async function openScreen(relation: AccountRoleEnum, operation?: keyof PrePromptControls) {
  let controls!: PrePromptControls;
  function Screen() {
    controls = usePrePromptControls();
    const show = operation && controls[operation];
    useEffect(() => {
      if (typeof show === 'function') void show();
    }, [show]);
    return null;
  }
  const farm = { userLocation: { id: '1', name: 'Orchard Hill', relation } };
  await act(async () =>
    render(
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <LocationContext value={farm as never}>
          <PrePromptProvider>
            <Screen />
          </PrePromptProvider>
        </LocationContext>
      </SafeAreaProvider>,
    ),
  );
  return { getControls: () => controls };
}

const press = async (text: string) => {
  const button = await screen.findByText(text);
  await act(async () => button.click());
};
const JOBS_PROMPT = 'showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails';

test('a crew member hears what messages are good for before the system asks', async () => {
  await openScreen('DRIVER', JOBS_PROMPT);
  expect(await screen.findByText(/assigned to you on Orchard Hill/)).toBeTruthy();
  expect(push.requestPermission).not.toHaveBeenCalled();
  await press('Stay updated');
  expect(push.requestPermission).toHaveBeenCalledOnce();
  expect(usePrePromptAnswers.getState().pushNotifications).toBe('accepted');
  expect(screen.queryByText('Stay updated')).toBeNull();
});

test('"Maybe later" is final for messages', async () => {
  const { getControls } = await openScreen('MANAGER', JOBS_PROMPT);
  await press('Maybe later');
  await act(async () => getControls()[JOBS_PROMPT]());
  expect(screen.queryByText('Maybe later')).toBeNull();
  expect(usePrePromptAnswers.getState().pushNotifications).toBe('declined');
});

test('nobody else is asked at that moment, nor anybody whose device has decided', async () => {
  await openScreen('FARMER', JOBS_PROMPT);
  push.getStatus.mockResolvedValue('denied');
  await openScreen('DRIVER', JOBS_PROMPT);
  expect(screen.queryByText('Stay updated')).toBeNull();
});

test.each([
  ['the first map that needs the position', 'undetermined'],
  ['after he has allowed it just once, the first one of the next start', 'accepted'],
] as const)('%s has the system ask, and shows it once it may', async (_, stored) => {
  usePrePromptAnswers.setState({ location: stored });
  let allow = (_answer: string) => {};
  locationPermission.requestForeground.mockReturnValue(new Promise((resolve) => (allow = resolve)));
  const { getControls } = await openScreen('FARMER', 'showPrePromptWhenLocationIsNeeded');
  expect(locationPermission.requestForeground).toHaveBeenCalledOnce();
  expect(getControls().canUseLocation).toBe(false);
  await act(async () => allow('granted'));
  expect(getControls().canUseLocation).toBe(true);
});

test('whoever has refused his position hears so at the first press that needs it', async () => {
  locationPermission.getForeground.mockResolvedValue('denied');
  locationPermission.requestForeground.mockResolvedValue('denied');
  const { getControls } = await openScreen('DRIVER');
  await act(async () => getControls().showPrePromptWhenLocationIsNeeded());
  expect(showAlert).not.toHaveBeenCalled(); // a map alone needs none
  await act(async () => getControls().showPrePromptWhenLocationIsNeeded(true));
  expect(showAlert).toHaveBeenCalledOnce();
});

test('whoever has just refused an iPhone to record his way behind the app is not led to its settings', async () => {
  const { getControls } = await openScreen('DRIVER');
  locationPermission.requestBackground.mockImplementationOnce(async () => {
    document.dispatchEvent(new Event('visibilitychange')); // the system's question covers the app
    return 'denied';
  });
  await act(async () => void getControls().showPrePromptWhenBackgroundLocationIsNeeded());
  await press('Track accurately');
  expect(locationPermission.requestBackground).toHaveBeenCalledOnce();
  expect(openAppSettings).not.toHaveBeenCalled();
});

test('the background prompt comes back until the user wants no more of it', async () => {
  const { getControls } = await openScreen('DRIVER');
  const ask = async () => {
    let mayGoOn: boolean | undefined;
    await act(async () => {
      void getControls()
        .showPrePromptWhenBackgroundLocationIsNeeded()
        .then((answer) => (mayGoOn = answer));
    });
    return () => mayGoOn;
  };
  const first = await ask();
  const second = await ask(); // pressed twice: the first press must not wait for ever
  expect(first()).toBe(false);
  await press('Track accurately');
  expect(second()).toBe(false);
  expect(locationPermission.requestBackground).toHaveBeenCalledBefore(openAppSettings); // else "Always" isn't there

  const third = await ask();
  await press("Don't ask again");
  await press('Maybe later');
  expect(third()).toBe(true);
  const fourth = await ask();
  expect(fourth()).toBe(true);
  expect(screen.queryByText('Maybe later')).toBeNull();
});
