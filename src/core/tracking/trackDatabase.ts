import { toServerTime } from '@/lib/steadyClock';
import type { Database } from '@/platform/database';
import type { Place } from '@/platform/position';

const DATABASE_NAME = 'locations';
/** As SQLite calls a database that lives as long as the app */
export const IN_MEMORY = ':memory:';

/** The run that points belong to. `runId` is empty until the server knows of it: a job may be started without a signal. */
export type JobData = { locationId: string; jobId: string; runId: string };
export type StoredPoint = Pick<Place, 'timestamp' | 'latitude' | 'longitude' | 'heading' | 'speed'> & {
  rowid: number;
  /** By the server's clock, where that was known: the one of this device may be set before it has a signal. */
  moment: number | null;
};
export type StoredRun = JobData & { rowid: number };

/** In `syncStatus`. Whatever else stands there was on its way when an earlier version of the app ended. */
const SYNCED = 1;
const NOT_SYNCED = 0;
const UNSENT = `syncStatus <> ${SYNCED}`;

const TABLES = [
  `CREATE TABLE IF NOT EXISTS coords (timestamp REAL NOT NULL, latitude REAL NOT NULL, longitude REAL NOT NULL,
    heading REAL, speed REAL, syncStatus INTEGER NOT NULL)`,
  'CREATE TABLE IF NOT EXISTS jobData (locationId TEXT NOT NULL, jobId TEXT NOT NULL, runId TEXT NOT NULL)',
];
/** The present run is the last one bound. Others are there as long as the server lacks points of theirs. */
const PRESENT_RUN = '(SELECT max(rowid) FROM jobData)';

/** What the recorder keeps on the device: every point with the run that it belongs to. */
export async function openTrackDatabase(onWanted: () => void, name = DATABASE_NAME) {
  // The browser fetches a megabyte for it.
  const { openDatabase } = await import('@/platform/database');
  const database = await openDatabase(name, onWanted);
  for (const table of TABLES) await database.run(table);
  await addColumns(database);
  await database.run(`CREATE INDEX IF NOT EXISTS unsent ON coords (run) WHERE ${UNSENT}`);

  return {
    close: database.close,
    leave: database.leave,

    readRuns: () => database.all<StoredRun>('SELECT rowid, * FROM jobData ORDER BY rowid'),

    addPoints: (places: readonly Place[]) =>
      database.transaction(async ({ run }) => {
        const insert = `INSERT INTO coords VALUES (?, ?, ?, ?, ?, ${NOT_SYNCED}, ${PRESENT_RUN}, ?)`;
        for (const { timestamp, latitude, longitude, heading, speed } of places)
          await run(insert, timestamp, latitude, longitude, heading, speed, toServerTime(timestamp) ?? null);
      }),

    /** Makes it the present run, if it isn't yet. Points that belong to no run yet are taken for those of this one. */
    bind: ({ locationId, jobId, runId }: JobData) =>
      database.transaction(async ({ run }) => {
        const present = `SELECT locationId, jobId, runId FROM jobData WHERE rowid = ${PRESENT_RUN}`;
        await run(`INSERT INTO jobData SELECT ?, ?, ? EXCEPT ${present}`, locationId, jobId, runId);
        await run(`UPDATE coords SET run = ${PRESENT_RUN} WHERE run IS NULL`);
      }),

    /** The server has got to know of a run. */
    name: ({ jobId, runId }: JobData) =>
      database.run("UPDATE jobData SET runId = ? WHERE jobId = ? AND runId = ''", runId, jobId),

    removeUnknown: (jobId: string) =>
      database.transaction(async ({ run }) => {
        const unknown = "jobId = ? AND runId = ''";
        await run(`DELETE FROM coords WHERE run IN (SELECT rowid FROM jobData WHERE ${unknown})`, jobId);
        await run(`DELETE FROM jobData WHERE ${unknown}`, jobId);
      }),

    findLast: async () => (await database.all<{ last: number }>('SELECT max(rowid) AS last FROM coords'))[0].last,

    /** The next ones that the server lacks, up to the point `last` */
    readUnsent: (run: StoredRun, last: number, limit: number) =>
      database.all<StoredPoint>(
        `SELECT rowid, * FROM coords WHERE run = ? AND rowid <= ? AND ${UNSENT} ORDER BY rowid LIMIT ?`,
        run.rowid,
        last,
        limit,
      ),

    /** Of the present run, whether the server has them or not */
    readPresent: () =>
      database.all<StoredPoint>(`SELECT rowid, * FROM coords WHERE run = ${PRESENT_RUN} ORDER BY rowid`),

    markSent: (run: StoredRun, last: StoredPoint) =>
      database.run(
        `UPDATE coords SET syncStatus = ${SYNCED} WHERE run = ? AND rowid <= ? AND ${UNSENT}`,
        run.rowid,
        last.rowid,
      ),

    /** Leaves what the server lacks, with its runs, and on demand the present run. */
    removeSent: (keepsPresentRun: boolean) =>
      database.transaction(async ({ run }) => {
        await run(`DELETE FROM coords WHERE syncStatus = ${SYNCED} OR run IS NULL`);
        const kept = keepsPresentRun ? `rowid = ${PRESENT_RUN}` : 'FALSE';
        await run(`DELETE FROM jobData WHERE rowid NOT IN (SELECT run FROM coords) AND NOT ${kept}`);
      }),

    removeAll: () =>
      database.transaction(async ({ run }) => {
        await run('DELETE FROM coords');
        await run('DELETE FROM jobData');
      }),
  };
}

/** Earlier versions of the app kept the points of one run only, and none of them the server's time. */
async function addColumns({ all, run }: Database): Promise<void> {
  const columns = await all<{ name: string }>('SELECT name FROM pragma_table_info(?)', 'coords');
  const hasColumn = (column: string) => columns.some(({ name }) => name === column);
  if (!hasColumn('run')) {
    await run('ALTER TABLE coords ADD COLUMN run INTEGER');
    await run(`UPDATE coords SET run = ${PRESENT_RUN}`);
  }
  if (!hasColumn('moment')) await run('ALTER TABLE coords ADD COLUMN moment REAL');
}

export type TrackDatabase = Awaited<ReturnType<typeof openTrackDatabase>>;
