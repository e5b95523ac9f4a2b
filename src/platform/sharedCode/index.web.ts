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
