const NAME = 'tillora-sign-in';
const WIDTH = 500;
const HEIGHT = 650;
let opened: Window | null = null;

/** The library that signs in finds the window by its name. */
export const signInWindow = {
  name: NAME,
  /** Before its address is known: browsers block a window that opens too long after the press. */
  open() {
    const left = window.screenX + Math.max(0, (window.outerWidth - WIDTH) / 2);
    const top = window.screenY + Math.max(0, (window.outerHeight - HEIGHT) / 2);
    opened = window.open('', NAME, `popup,width=${WIDTH},height=${HEIGHT},left=${left},top=${top}`);
  },
  /** Brings it to the front, unless it was closed. */
  show(): boolean {
    if (!opened || opened.closed) return false;
    opened.focus();
    return true;
  },
  close: () => opened?.close(),
};

// Nobody would hear of its answer any more: it would go on as a tab of the app, with whoever is signed in there.
globalThis.addEventListener?.('pagehide', signInWindow.close);
