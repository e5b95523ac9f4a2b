import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import spawn from 'cross-spawn';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

/** The machine's own browser, or the one that the setting CHROMIUM names */
export function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = [
    process.env.CHROMIUM,
    ...folders.flatMap((folder: string) => NAMES.map((name) => join(folder, name))),
    MAC,
  ];
  return places.find((place) => place && existsSync(place));
}

const attempt = (command: string, args: string[]) => {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  return spawn.sync(command, args, { stdio: 'ignore', env }).status === 0;
};

/** Linux may lack libraries that it needs. */
const startsPlaywrights = () => process.platform !== 'linux' || attempt(chromium.executablePath(), ['--version']);

/** Gets a browser where there is none: Debian's package as root, else Playwright's own. Undefined: Playwright's. */
export function getChromium(): string | undefined {
  const found = findChromium();
  if (found) return found;
  console.log('No Chromium here yet: installing it for the journeys…');
  const isRoot = process.getuid?.() === 0;
  if (isRoot && attempt('apt-get', ['update']) && attempt('apt-get', ['install', '-y', 'chromium'])) {
    const installed = findChromium();
    if (installed) return installed;
  }
  const isThere = attempt('npx', ['playwright', 'install', 'chromium']);
  if (isThere && (startsPlaywrights() || attempt('npx', ['playwright', 'install-deps', 'chromium']))) return undefined;
  throw new Error(
    'The journeys need Chromium: install it, or name it in the setting CHROMIUM, and run the tests again.',
  );
}
