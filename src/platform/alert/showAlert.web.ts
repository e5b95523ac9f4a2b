import { openLayer } from '@/lib/openLayers';
import type { ShowAlert } from '.';

// As the dialogs of the app look: `OverlayModal` with `ModalButtons`
const STYLE = `
dialog.alert { border: 0; border-radius: 8px; padding: 0 0 24px; width: min(380px, calc(100vw - 16px));
  box-sizing: border-box; font: 16px/1.5 Lato-Regular, system-ui, sans-serif; color: #000000de;
  box-shadow: 0 12px 40px #0004; }
dialog.alert[open] { display: flex; flex-direction: column; max-height: 90%; }
dialog.alert::backdrop { background: #00000061; }
dialog.alert h2 { font: 22px/1.3 Lato-Bold, system-ui, sans-serif; margin: 0; padding: 18px 24px; text-align: center;
  overflow-wrap: anywhere; border-bottom: 1px solid #0000001f; }
dialog.alert p { margin: 24px 0 0; padding: 0 24px; text-align: center; white-space: pre-line; overflow-wrap: anywhere;
  overflow-y: auto; }
dialog.alert div { display: flex; flex-wrap: wrap; gap: 12px; padding: 24px 24px 0; }
dialog.alert button { flex: 1 1 112px; min-height: 44px; padding: 0 8px; border: 1px solid #ca5028; border-radius: 4px;
  font: 16px/1.4 Lato-Bold, system-ui, sans-serif; background: #fff; color: #ca5028; cursor: pointer; }
dialog.alert button:last-child { background: #ca5028; color: #fff; }
dialog.alert button.destructive { background: #d03827; border-color: #d03827; color: #fff; }
dialog.alert button:active { opacity: 0.7; }`;

const make = (tag: string, text: string, parent: Element) => {
  const element = document.createElement(tag);
  element.textContent = text;
  parent.append(element);
  return element;
};

/** React Native's own alert does nothing in the browser, without a word. */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }], onDismiss) => {
  const dialog = document.createElement('dialog');
  dialog.className = 'alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message || '');
  make('style', STYLE, dialog);
  if (title) make('h2', title, dialog);
  if (message) make('p', message, dialog);
  dialog.setAttribute('aria-description', message ?? '');
  const row = make('div', '', dialog);
  // The Escape key and the way back mean "cancel", or the only button there is.
  let chosen = buttons.find(({ style }) => style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : undefined);
  const hasWayOut = Boolean(chosen ?? onDismiss);
  for (const button of buttons) {
    const element = make('button', button.text, row);
    if (button.style) element.classList.add(button.style);
    element.addEventListener('click', () => {
      chosen = button;
      dialog.close();
    });
  }
  dialog.addEventListener('cancel', (event) => !hasWayOut && event.preventDefault());
  // The alert goes as the key goes down: coming up, it would close the dialog below.
  const stop = (event: Event) => event.stopPropagation();
  dialog.addEventListener('keydown', ({ key }) => {
    if (key === 'Escape') addEventListener('keyup', stop, { capture: true, once: true });
  });
  dialog.addEventListener('close', () => {
    dialog.remove();
    leaveLayer();
    if (chosen) chosen.onPress?.();
    else onDismiss?.();
  });
  document.body.append(dialog);
  dialog.showModal();
  const leaveLayer = openLayer(hasWayOut ? () => dialog.close() : undefined);
};
