/** React Native for the web presses these by Enter alone. Disabled ones are out of the Tab key's way. */
const ROWS = ['checkbox', 'radio', 'switch', 'tab', 'menuitem'].map((role) => `div[role=${role}][tabindex="0"]`).join();

const getRow = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches(ROWS) ? target : undefined;

let held: HTMLElement | undefined;

addEventListener('keydown', (event) => {
  if (event.key !== ' ') return;
  const row = getRow(event.target);
  if (row) event.preventDefault(); // the page would scroll
  if (!event.repeat) held = row;
});
addEventListener('keyup', ({ key, target }) => {
  if (key !== ' ') return;
  if (held === target) held?.click(); // like a browser's own check box, not once the focus has moved on
  held = undefined;
});
