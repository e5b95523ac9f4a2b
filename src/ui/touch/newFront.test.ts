import { expect, test } from 'vitest';
import { isBlindPress, noteNewFront } from './newFront.native';

type Case = { what: string; timestamp: number; pageX?: number; pageY?: number; isBlind: boolean; opensScreen?: true };

test('the second press of an impatient thumb never reaches what has come to stand there', () => {
  const presses: Case[] = [
    { what: 'Next', timestamp: 1000, isBlind: false, opensScreen: true },
    { what: 'again', timestamp: 1150, isBlind: true },
    { what: 'and again', timestamp: 1400, pageX: 200, pageY: 790, isBlind: true },
    { what: 'after a look at the new screen', timestamp: 2100, isBlind: false },
    { what: 'twice on one screen, such as a plus', timestamp: 2200, isBlind: false, opensScreen: true },
    { what: 'somewhere else on the next one', timestamp: 2300, pageX: 30, pageY: 40, isBlind: false },
    { what: 'there again: it is known by now', timestamp: 2400, pageX: 30, pageY: 40, isBlind: false },
  ];
  for (const { what, isBlind, opensScreen, ...press } of presses) {
    expect(isBlindPress({ pageX: 195, pageY: 800, ...press }), what).toBe(isBlind);
    if (opensScreen) noteNewFront();
  }
});
