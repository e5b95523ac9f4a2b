import { NEAR, TWICE } from './secondPress';

type Press = { timestamp: number; pageX: number; pageY: number };

let last: Press | undefined;
let isFrontNew = false;

/** Another screen, dialog or menu is in front than at the last press. */
export function noteNewFront(): void {
  isFrontNew = true;
}

/**
 * Who presses twice means what he saw at the first press, not the button that has come to stand there since: behind
 * "Next" that may be the one which makes the record. A third press in a row is as blind as the second.
 */
export function isBlindPress(press: Press): boolean {
  const isSecond =
    !!last &&
    press.timestamp - last.timestamp < TWICE &&
    Math.hypot(press.pageX - last.pageX, press.pageY - last.pageY) < NEAR;
  last = press;
  isFrontNew &&= isSecond;
  return isFrontNew;
}
