import { buildApp } from '../scripts/build.ts';
import { launch } from './browser.ts';
import { benchFieldMap } from './fieldMap.ts';
import { benchJobsList } from './jobsList.ts';
import { benchStartUp } from './startUp.ts';
import { benchTrack } from './track.ts';

/** What people wait for, each as a ratio against something bare in the same run. One alone: `npm run bench startUp` */
const benches = { startUp: benchStartUp, fieldMap: benchFieldMap, track: benchTrack, jobsList: benchJobsList };

const asked = process.argv.slice(2);
await buildApp();
const browser = await launch();
for (const [name, bench] of Object.entries(benches)) if (!asked.length || asked.includes(name)) await bench(browser);
await browser.close();
