import BetterDatabase from 'better-sqlite3';

/** Stands in for `expo-sqlite` in Node.js: the same statements on the same engine, in a file that others can look into. */
export const phone = { database: new BetterDatabase(process.env.TRACK_DATABASE ?? ':memory:') };
phone.database.pragma('synchronous = OFF'); // a killed process loses nothing by it, a dead battery would

export async function openDatabaseAsync(name = 'locations') {
  const memory = name === ':memory:' ? new BetterDatabase(name) : undefined;
  const getDatabase = () => memory ?? phone.database;
  return {
    runAsync: async (sql: string, values: unknown[]) => getDatabase().prepare(sql).run(values),
    getAllAsync: async (sql: string, values: unknown[]) => getDatabase().prepare(sql).all(values),
    closeAsync: async () => {},
    async withTransactionAsync(steps: () => Promise<void>) {
      getDatabase().exec('BEGIN');
      try {
        await steps();
        getDatabase().exec('COMMIT');
      } catch (error) {
        getDatabase().exec('ROLLBACK');
        throw error;
      }
    },
  };
}
