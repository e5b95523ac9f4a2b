import { NEAR, SEEN, TWICE } from './secondPress';

type Press = { timestamp: number; pageX: number; pageY: number };

let last: Press | undefined;
let handledAt = 0;
/** How long after the last press its place rests */
let rest = 0;

/**
 * Another screen, dialog or menu is in front than at the last press. `seen`: as long as it takes to see what is new, in
 * milliseconds.
 */
export function noteNewFront(seen = SEEN): void {
  rest = Math.max(TWICE, performance.now() - handledAt + seen);
}

/**
 * Who presses twice means what he saw at the first press, not the button that has come to stand there since: behind
 * "Next" that may be the one which makes the record. A third press in a row is as blind as the second.
 */
export function isBlindPress(press: Press): boolean {
  const isBlind =
    !!last &&
    press.timestamp - last.timestamp < rest &&
    Math.hypot(press.pageX - last.pageX, press.pageY - last.pageY) < NEAR;
  if (!isBlind) rest = 0;
  last = press;
  handledAt = performance.now();
  return isBlind;
}
