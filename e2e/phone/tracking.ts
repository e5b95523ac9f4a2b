import BetterDatabase from 'better-sqlite3';

type Statement = BetterDatabase.Statement<unknown[], unknown[]>;
type Task = { data: object; error: null; executionInfo: object };

/** It lies on the phone, from one start of the app to the next. */
const database = new BetterDatabase(':memory:');

/** What records the way of a running job: the phone's database, its position, and the tasks that run behind the app. */
export function makeTracking(app: any) {
  let runTask: (task: Task) => Promise<void>;
  let followed: string | undefined;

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
  /** Nothing tells the position before the user was asked, and nothing asks him by itself. */
  let isAllowed = false;
  const getPermission = async () => ({ status: isAllowed ? 'granted' : 'undetermined', granted: isAllowed });

  return {
    database,
    modules: {
      ExpoSQLite: { defaultDatabaseDirectory: '/', NativeDatabase, NativeStatement },
      ExpoLocation: {
        getForegroundPermissionsAsync: getPermission,
        getBackgroundPermissionsAsync: getPermission,
        requestForegroundPermissionsAsync: async () => ((isAllowed = true), getPermission()),
        hasServicesEnabledAsync: async () => true,
        async startLocationUpdatesAsync(task: string) {
          if (!isAllowed) throw new app.Error('Not authorized to use location services');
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
    isFollowed: () => followed !== undefined,
    /** The phone is at this place now, and tells the app behind which it lies. */
    moveTo(latitude: number, longitude: number) {
      const coords = { latitude, longitude, altitude: null, accuracy: 3, heading: 0, speed: 2 };
      const timestamp = Date.now() + 2000; // positions from the first two seconds may be old ones: the app drops them
      const data = { locations: [{ timestamp, coords }] };
      return runTask({ data, error: null, executionInfo: { taskName: followed } });
    },
  };
}
