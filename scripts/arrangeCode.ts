import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** A browser reads several files side by side, each on a processor of its own. More than four gain nothing. */
const PARTS = 4;

/** The bundle has a line or more for each module, and at its end one that starts the app. */
function cut(code: string): string[] {
  const modules = [...code.matchAll(/^__d\(/gm)].map(({ index }) => index);
  const starts = Array.from({ length: PARTS }, (_, part) => modules[Math.floor((part * modules.length) / PARTS)]!);
  return starts.map((start, part) => code.slice(part === 0 ? 0 : start, starts[part + 1]));
}

/**
 * Has the browser read the code in the order in which it is needed: the first screen's at once and in parts, what only
 * later screens share when the app asks for it (`src/platform/sharedCode`).
 */
export function arrangeCode(appDir: string): void {
  const page = join(appDir, 'index.html');
  const text = readFileSync(page, 'utf8');
  const findScript = (name: string) => {
    const [tag, address] = new RegExp(`<script src="([^"]*/${name}-[^"]*)" defer></script>`).exec(text) ?? [];
    if (!tag || !address) throw new Error(`The built page has no script "${name}"`);
    return { tag, address };
  };
  const [first, shared] = [findScript('index'), findScript('__common')];
  const file = join(appDir, first.address);
  const parts = cut(readFileSync(file, 'utf8')).map((code, part) => {
    const address = first.address.replace('.js', `-${part + 1}of${PARTS}.js`);
    writeFileSync(join(appDir, address), code);
    return `<script src="${address}" defer></script>`;
  });
  rmSync(file);
  const later = `<script src="${shared.address}" type="later"></script>`;
  writeFileSync(page, text.replace(first.tag, parts.join('')).replace(shared.tag, later));
}
