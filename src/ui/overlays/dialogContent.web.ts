import type { View } from 'react-native';

/** Names a dialog by its first heading, for screen readers. */
function nameDialog(view: View | null): void {
  const content = view as HTMLElement | null;
  const dialog = content?.closest('[aria-modal]');
  if (!dialog || dialog.ariaLabel) return;
  const name = () => {
    dialog.ariaLabel = content!.querySelector('[role=heading]')?.textContent || null;
  };
  name();
  // A heading can come late, and change with the pages of a dialog. The observer goes with what it observes.
  new MutationObserver(name).observe(content!, { subtree: true, childList: true, characterData: true });
}

/**
 * The focus goes back to the button that has opened a dialog. React Native for the web then takes that button out of the
 * Tab key's way, unless its place there is written down.
 */
function keepOpenerInReach(): void {
  const opener = document.activeElement as HTMLElement | null;
  if (opener && opener.tabIndex >= 0) opener.setAttribute('tabindex', String(opener.tabIndex));
}

/** For the view that holds all of a dialog */
export const dialogContent = {
  ref(view: View | null) {
    if (view) keepOpenerInReach();
    nameDialog(view);
  },
};
