import { NEAR, TWICE } from './secondPress';

let last: MouseEvent | undefined;
let waiting: ReturnType<typeof setTimeout>;

const shield = document.createElement('div');
shield.style.cssText = `position: fixed; z-index: 99999; width: ${2 * NEAR}px; height: ${2 * NEAR}px`;
shield.addEventListener('mousedown', (event) => event.preventDefault()); // the focus stays
addEventListener('click', (event) => (last = event.detail ? event : undefined), { capture: true });
shield.addEventListener('click', () => noteNewFront());

/**
 * Another screen, dialog or menu is in front. Who presses twice means what he saw at the first press, not the button
 * that has come to stand there since: behind "Next" that may be the one which makes the record. So the place under his
 * thumb takes no press for a moment.
 */
export function noteNewFront(): void {
  const left = last ? last.timeStamp + TWICE - performance.now() : 0;
  if (!last || left <= 0) return;
  shield.style.left = `${last.clientX - NEAR}px`;
  shield.style.top = `${last.clientY - NEAR}px`;
  document.body.append(shield);
  clearTimeout(waiting);
  waiting = setTimeout(() => shield.remove(), left);
}
