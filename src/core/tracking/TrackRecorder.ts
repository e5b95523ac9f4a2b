import { crashReports } from '@/platform/crashReports';
import type { Database } from '@/platform/database';
import type { Place } from '@/platform/position';
import { API_HOST } from '@/platform/settings';

const DATABASE_NAME = 'locations';
const TABLES = [
  `CREATE TABLE IF NOT EXISTS coords (timestamp REAL NOT NULL, latitude REAL NOT NULL, longitude REAL NOT NULL,
    heading REAL, speed REAL, syncStatus INTEGER NOT NULL)`,
  'CREATE TABLE IF NOT EXISTS jobData (locationId TEXT NOT NULL, jobId TEXT NOT NULL, runId TEXT NOT NULL)',
];
const INSERT_COORDS =
  'INSERT INTO coords (timestamp, latitude, longitude, heading, speed, syncStatus) VALUES (?, ?, ?, ?, ?, ?)';
/** States of a point in `syncStatus` */
const NOT_SYNCED = 0;
const SYNCED = 1;
const SYNCING = 2;

type JobData = { locationId: string; jobId: string; runId: string };
type Coords = Pick<Place, 'timestamp' | 'latitude' | 'longitude' | 'heading' | 'speed'>;

/** Keeps the track of the running job on the device until the server has it. */
export class TrackRecorder {
  private opening: Promise<Database> | undefined;
  private syncing: Promise<boolean> | undefined;

  constructor(private getAccessToken: () => string | null) {}

  /** Opened when first needed: the browser fetches a megabyte for it. A failed attempt is not kept. */
  private open(): Promise<Database> {
    const open = async () => {
      const { openDatabase } = await import('@/platform/database');
      const database = await openDatabase(DATABASE_NAME);
      for (const table of TABLES) await database.run(table);
      return database;
    };
    return (this.opening ??= open().catch((error: unknown) => {
      this.opening = undefined;
      throw error;
    }));
  }

  async storeLocation(places: Place[]): Promise<void> {
    const database = await this.open();
    await database.transaction(async ({ run }) => {
      for (const { timestamp, latitude, longitude, heading, speed } of places)
        await run(INSERT_COORDS, timestamp, latitude, longitude, heading, speed, NOT_SYNCED);
    });
  }

  /** Sends what the server lacks and then empties the tables. False when points had to stay. It never fails. */
  async flushCoords(): Promise<boolean> {
    await this.syncing;
    this.syncing = this.syncCoords().finally(() => {
      this.syncing = undefined;
    });
    if (!(await this.syncing)) return false;
    return this.forgetSent().then(
      () => true,
      (error: unknown) => this.report(error, 'reset'),
    );
  }

  /** Points that came during the upload stay, with the job that they belong to. */
  private async forgetSent(): Promise<void> {
    const database = await this.open();
    await database.transaction(async ({ run }) => {
      await run('DELETE FROM coords WHERE syncStatus = ? OR NOT EXISTS (SELECT 1 FROM jobData)', SYNCED);
      await run('DELETE FROM jobData WHERE NOT EXISTS (SELECT 1 FROM coords)');
    });
  }

  /** Empties both tables, unsent points included. */
  async reset(): Promise<void> {
    const database = await this.open();
    await database.transaction(async ({ run }) => {
      await run('DELETE FROM coords');
      await run('DELETE FROM jobData');
    });
  }

  /** For sign-out. Where the database can't be opened, as in a second tab of the browser, nothing was kept from here. */
  async forgetUser(): Promise<void> {
    const canKeep = await this.open().then(
      () => true,
      () => false,
    );
    if (canKeep) await this.reset();
  }

  private async syncCoords(): Promise<boolean> {
    const token = this.getAccessToken();
    try {
      const database = await this.open();
      const [job] = await database.all<JobData>('SELECT locationId, jobId, runId FROM jobData LIMIT 1');
      if (!job || !token) return true;
      // Also those that an upload took which the end of the app cut off
      await database.run('UPDATE coords SET syncStatus = ? WHERE syncStatus = ?', SYNCING, NOT_SYNCED);
      const coords = await database.all<Coords>('SELECT * FROM coords WHERE syncStatus = ?', SYNCING);
      if (coords.length === 0) return true;
      const isSent = await this.upload(job, coords, token).catch((error: unknown) => this.report(error, 'syncCoords'));
      const status = isSent ? SYNCED : NOT_SYNCED;
      await database.run('UPDATE coords SET syncStatus = ? WHERE syncStatus = ?', status, SYNCING);
      return isSent;
    } catch (error) {
      return this.report(error, 'getCoordsForSyncing');
    }
  }

  private async upload({ locationId, runId }: JobData, coords: Coords[], token: string): Promise<boolean> {
    const points = coords.map(({ timestamp, latitude, longitude, speed, heading }) => ({
      logDate: timestamp,
      position: { x: longitude, y: latitude },
      speed,
      heading,
    }));
    const response = await fetch(`${API_HOST}/locations/${locationId}/logrunraw/${runId}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      body: JSON.stringify(points),
    });
    if (!response.ok) throw new Error(`Sync failed with status ${response.statusText}`);
    return true;
  }

  private report(error: unknown, step: string): false {
    crashReports.recordError(error, `TrackRecorder.${step}`);
    return false;
  }
}
