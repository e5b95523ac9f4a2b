import { NEAR, SEEN, TWICE } from './secondPress';

let last: MouseEvent | undefined;
let shownAt = 0;
let frame = 0;
let waiting: ReturnType<typeof setTimeout>;

const shield = document.createElement('div');
shield.style.cssText = `position: fixed; z-index: 99999; width: ${2 * NEAR}px; height: ${2 * NEAR}px; padding: 0`;
shield.addEventListener('mousedown', (event) => event.preventDefault()); // the focus stays
shield.addEventListener('click', () => noteNewFront());

const notePress = (event: MouseEvent) => {
  const isByKey = event.detail === 0;
  // A busy phone hands on later what was pressed before.
  if (!isByKey && event.timeStamp < shownAt) event.stopPropagation();
  last = isByKey ? undefined : event;
};
addEventListener('click', notePress, { capture: true });

/**
 * Another screen, dialog or menu is in front. Who presses twice means what he saw at the first press, not the button
 * that has come to stand there since: behind "Next" that may be the one which makes the record. So the place under his
 * thumb takes no press for a moment: as long as it takes to see what is new, in milliseconds.
 */
export function noteNewFront(seen = SEEN): void {
  shownAt = performance.now();
  if (!last) return;
  const rest = Math.max(seen, last.timeStamp + TWICE - shownAt);
  shield.style.left = `${last.clientX - NEAR}px`;
  shield.style.top = `${last.clientY - NEAR}px`;
  // Over an alert lies only what stands in it.
  const alerts = document.querySelectorAll('dialog[open]');
  (alerts[alerts.length - 1] ?? document.body).append(shield);
  clearTimeout(waiting);
  cancelAnimationFrame(frame);
  // A busy phone draws it late: nobody sees it before the frame after the next one begins.
  frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(() => (waiting = setTimeout(() => shield.remove(), rest)));
  });
}
