import { appDir, buildApp } from '../scripts/build.ts';
import { app, launch } from './browser.ts';
import { benchFieldDetails } from './fieldDetails.ts';
import { benchFieldMap } from './fieldMap.ts';
import { benchHarvest } from './harvest.ts';
import { benchHoursList } from './hoursList.ts';
import { benchJobsList } from './jobsList.ts';
import { benchPickers } from './pickers.ts';
import { benchReports } from './reports.ts';
import { benchRunScreen } from './runScreen.ts';
import { benchStartUp } from './startUp.ts';
import { benchStock } from './stock.ts';
import { benchTrack } from './track.ts';
import { benchWeakSignal } from './weakSignal.ts';

/** What people wait for, mostly as a ratio against something bare in the same run. One alone: `npm run bench startUp` */
const benches = {
  startUp: benchStartUp,
  weakSignal: benchWeakSignal,
  fieldMap: benchFieldMap,
  fieldDetails: benchFieldDetails,
  jobsList: benchJobsList,
  harvest: benchHarvest,
  stock: benchStock,
  pickers: benchPickers,
  hoursList: benchHoursList,
  runScreen: benchRunScreen,
  track: benchTrack,
  reports: benchReports,
};

const asked = process.argv.slice(2);
if (app === appDir) await buildApp();
const browser = await launch();
for (const [name, bench] of Object.entries(benches)) if (!asked.length || asked.includes(name)) await bench(browser);
await browser.close();
