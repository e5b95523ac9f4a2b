let reading: Promise<void> | undefined;

function read(): Promise<void> {
  // The build marks it in the page (`scripts/arrangeCode.ts`). A development server sends everything together.
  const address = document.querySelector<HTMLScriptElement>('script[type=later]')?.src;
  if (!address) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    const fail = () => {
      script.remove();
      reading = undefined;
      reject(new Error('Shared code could not be read'));
    };
    Object.assign(script, { src: address, onload: () => resolve(), onerror: fail });
    document.head.append(script);
  });
}

/** What several screens share and the first one doesn't need: it has to be there before any code of theirs runs. */
export const readSharedCode = (): Promise<void> => (reading ??= read());

/** A newer build has taken the place of this one, whose code is gone from the server: only a new start helps. */
export async function leaveOldBuild(): Promise<void> {
  const answer = await fetch(location.href, { cache: 'no-cache' });
  if (!answer.ok) return; // a proxy says that the server is down
  const page = await answer.text();
  const scripts = [...document.querySelectorAll<HTMLScriptElement>('body > script[src^="/"]')];
  if (scripts.some(({ src }) => !page.includes(new URL(src).pathname))) location.reload();
}
