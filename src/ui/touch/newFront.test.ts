import { expect, test, vi } from 'vitest';
import { onLayersChanged } from '@/lib/openLayers';
import { showAlert } from '@/platform/alert/showAlert.android';
import { isBlindPress, noteNewFront } from './newFront.native';

vi.mock('react-native', () => ({ Alert: { alert() {} } }));
vi.mock('@/platform/appState', () => ({ onAppStateChange() {} }));

type Case = {
  what: string;
  at: number;
  x?: number;
  y?: number;
  isBlind: boolean;
  opensAfter?: number;
  sleepsMs?: number;
};

test('the second press of an impatient thumb never reaches what has come to stand there', () => {
  vi.useFakeTimers();
  const start = performance.now(); // like the times of presses, it stands still while the phone sleeps
  const passUntil = (at: number) => vi.advanceTimersByTime(start + at - performance.now());
  const presses: Case[] = [
    { what: 'Next', at: 1000, isBlind: false, opensAfter: 0 },
    { what: 'again', at: 1150, isBlind: true },
    { what: 'and again', at: 1400, x: 200, y: 790, isBlind: true },
    { what: 'after a look at the new screen', at: 2100, isBlind: false },
    { what: 'twice on one screen, such as a plus', at: 2200, isBlind: false, opensAfter: 0 },
    { what: 'somewhere else on the next one', at: 2300, x: 30, y: 40, isBlind: false },
    { what: 'there again: it is known by now', at: 2400, x: 30, y: 40, isBlind: false },
    { what: 'Start, answered by a slow server', at: 5000, isBlind: false, opensAfter: 1200 },
    { what: 'just when the next button is there', at: 6300, isBlind: true },
    {
      what: 'Hide, before the phone sleeps for an hour',
      at: 9000,
      isBlind: false,
      opensAfter: 50,
      sleepsMs: 3_600_000,
    },
    { what: 'what is there when it wakes', at: 11_000, isBlind: false },
  ];
  for (const { what, at, x = 195, y = 800, isBlind, opensAfter, sleepsMs = 0 } of presses) {
    passUntil(at);
    expect(isBlindPress({ timestamp: at, pageX: x, pageY: y }), what).toBe(isBlind);
    if (opensAfter === undefined) continue;
    passUntil(at + opensAfter);
    vi.setSystemTime(Date.now() + sleepsMs);
    noteNewFront();
  }
  vi.useRealTimers();
});

test('whoever presses "Delete" twice on a busy phone is asked once', () => {
  onLayersChanged(() => noteNewFront());
  const press = { timestamp: performance.now(), pageX: 195, pageY: 400 };
  const presses = [0, 150].map((after) => {
    const isBlind = isBlindPress({ ...press, timestamp: press.timestamp + after });
    if (!isBlind) showAlert('Delete?');
    return isBlind;
  });
  expect(presses).toEqual([false, true]);
});
