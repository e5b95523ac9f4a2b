import { afterEach, expect, test, vi } from 'vitest';
import { watchDevice } from './watchDevice';

afterEach(() => vi.unstubAllGlobals());

test('whoever asks later hears at once where a device is that lies still', async () => {
  let tell: PositionCallback | undefined;
  const geolocation = {
    watchPosition: vi.fn((receive: PositionCallback) => ((tell = receive), 7)),
    clearWatch: vi.fn(),
  };
  vi.stubGlobal('navigator', { geolocation });
  const options = { intervalMs: 2000, distanceM: 1 };
  const [first, second] = [vi.fn(), vi.fn()];

  const stopFirst = await watchDevice(first, options);
  tell!({ coords: { latitude: 60, longitude: 10 }, timestamp: 1 } as GeolocationPosition);
  const stopSecond = await watchDevice(second, options);
  expect(second).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ latitude: 60, longitude: 10, timestamp: 1 }),
  );

  stopFirst();
  tell!({ coords: { latitude: 61, longitude: 10 }, timestamp: 2 } as GeolocationPosition);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 2]);
  expect(geolocation.clearWatch).not.toHaveBeenCalled();
  stopSecond();
  expect(geolocation.clearWatch).toHaveBeenCalledExactlyOnceWith(7);
  const third = vi.fn();
  const stopThird = await watchDevice(third, options);
  expect(third).not.toHaveBeenCalled(); // the device may be elsewhere by now
  stopThird();
});

test('whoever was refused a position has it as soon as it is allowed', async () => {
  const permission = new EventTarget();
  let refuse: PositionErrorCallback | null | undefined;
  const watchPosition = vi.fn<Geolocation['watchPosition']>((_, onError) => ((refuse = onError), 7));
  const geolocation = { watchPosition, clearWatch: vi.fn() };
  vi.stubGlobal('navigator', { geolocation, permissions: { query: async () => permission } });
  const receive = vi.fn();
  const stop = await watchDevice(receive, { intervalMs: 2000, distanceM: 1 });
  refuse!({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError);
  await vi.waitFor(() => {
    permission.dispatchEvent(new Event('change'));
    expect(watchPosition).toHaveBeenCalledTimes(2);
  });
  watchPosition.mock.calls[1][0]({ coords: { latitude: 60, longitude: 10 }, timestamp: 1 } as GeolocationPosition);
  expect(receive).toHaveBeenCalledOnce();
  stop();
});
