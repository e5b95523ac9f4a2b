import BetterDatabase from 'better-sqlite3';

type Statement = BetterDatabase.Statement<unknown[], unknown[]>;
type Task = { data: object; error: null; executionInfo: object };

// All this outlives the app, which the system ends as it likes.
const database = new BetterDatabase(':memory:');
/** No two positions have the same time: by that the server tells one from another. */
let lastTime = 0;
/** What is older by the start of a run, the app drops. */
const INTERVAL_MS = 2000;
/** The task that positions go to */
let followed: string | undefined;
/** Nothing tells the position before the user was asked, and nothing asks him by itself. */
const allowed = { inFront: false, behind: false };

/** What records the way of a running job: the phone's database, its position, and the tasks that run behind the app. */
export function makeTracking(app: any) {
  let runTask: (task: Task) => Promise<void>;

  class NativeDatabase extends app.expo.SharedObject {
    initAsync = async () => {};
    execAsync = async (sql: string) => void database.exec(sql);
    prepareAsync = async (statement: NativeStatement, sql: string) =>
      void (statement.statement = database.prepare<unknown[], unknown[]>(sql));
  }
  class NativeStatement extends app.expo.SharedObject {
    declare statement: Statement;
    rows: unknown[][] = [];
    async runAsync(_: NativeDatabase, values: object) {
      if (!this.statement.reader) return { ...this.statement.run(...Object.values(values)), firstRowValues: [] };
      this.rows = this.statement.raw().all(...Object.values(values));
      return { changes: 0, lastInsertRowId: 0, firstRowValues: this.rows.shift() ?? [] };
    }
    getAllAsync = async () => this.rows;
    getColumnNamesAsync = async () => this.statement.columns().map(({ name }) => name);
    finalizeAsync = async () => {};
  }
  const answer = (where: keyof typeof allowed) => async () => ({
    status: allowed[where] ? 'granted' : 'undetermined',
    granted: allowed[where],
  });

  return {
    database,
    modules: {
      ExpoSQLite: { defaultDatabaseDirectory: '/', NativeDatabase, NativeStatement },
      ExpoLocation: {
        getForegroundPermissionsAsync: answer('inFront'),
        getBackgroundPermissionsAsync: answer('behind'),
        async requestForegroundPermissionsAsync() {
          allowed.inFront = true;
          return answer('inFront')();
        },
        async requestBackgroundPermissionsAsync() {
          allowed.behind = allowed.inFront; // Android asks nobody before
          return answer('behind')();
        },
        hasServicesEnabledAsync: async () => true,
        async startLocationUpdatesAsync(task: string) {
          if (!allowed.inFront) throw new app.Error('Not authorized to use location services');
          followed = task;
        },
        hasStartedLocationUpdatesAsync: async (task: string) => task === followed,
        stopLocationUpdatesAsync: async () => void (followed = undefined),
      },
      ExpoTaskManager: {
        EVENT_NAME: 'task',
        addListener: (_: string, listener: typeof runTask) => void (runTask = listener),
      },
    },
    /** Its user has done so in the system's settings. */
    allowPosition: () => Object.assign(allowed, { inFront: true, behind: true }),
    isFollowed: () => followed !== undefined,
    /** The phone is at this place now, and tells the app behind which it lies. */
    moveTo(latitude: number, longitude: number) {
      const coords = { latitude, longitude, altitude: null, accuracy: 3, heading: 0, speed: 2 };
      lastTime = Math.max(lastTime, Date.now()) + INTERVAL_MS;
      const data = { locations: [{ timestamp: lastTime, coords }] };
      return runTask({ data, error: null, executionInfo: { taskName: followed } });
    },
  };
}
