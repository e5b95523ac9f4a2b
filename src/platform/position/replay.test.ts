import { expect, test, vi } from 'vitest';
import { getPlaceOnTrack, replayTrack } from './replay';

const track = [
  { latitude: 60, longitude: 10, timestamp: 0 },
  { latitude: 60.001, longitude: 10, timestamp: 20_000 },
  { latitude: 60.001, longitude: 10.002, timestamp: 40_000 },
];

test('a replayed track gives places between its points, with the speed and heading of that stretch', () => {
  const north = getPlaceOnTrack(track, 10_000);
  expect(north).toMatchObject({ latitude: 60.0005, longitude: 10, heading: 0 });
  expect(north.speed).toBeCloseTo(5.56, 1);
  expect(getPlaceOnTrack(track, 30_000).heading).toBeCloseTo(90, 5);
});

test('it stands still at its end', () => {
  expect(getPlaceOnTrack(track, 99_000)).toMatchObject({ latitude: 60.001, longitude: 10.002, speed: 0 });
});

test('a round track goes on from its start, faster than it was driven', async () => {
  vi.useFakeTimers();
  const { getCurrent } = replayTrack([...track, { ...track[0], timestamp: 60_000 }], 10);
  vi.advanceTimersByTime(7000);
  expect(await getCurrent()).toMatchObject({ latitude: 60.0005, longitude: 10, timestamp: Date.now() });
  vi.useRealTimers();
});
