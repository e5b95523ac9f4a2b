import { noop } from '@/lib/values';

/** Has this build's scripts kept for the next start. Those that a proxy has added to the page are not on the server. */
function keepCode() {
  const scripts = [...document.querySelectorAll<HTMLScriptElement>('body > script[src^="/"]')];
  const build = new URLSearchParams(scripts.map(({ src }) => ['script', new URL(src).pathname]));
  navigator.serviceWorker?.register(`/service-worker.js?${build}`).catch(noop);
}

/**
 * When the bundle's own run has ended. Errors that libraries catch while they start would otherwise make the browser
 * read the whole bundle once more, to know the line of everything that is running.
 */
export function launch(start: () => void): void {
  queueMicrotask(start);
  if (!__DEV__) window.addEventListener('load', keepCode);
}
