import BetterDatabase from 'better-sqlite3';

/** Stands in for `expo-sqlite` in Node.js: the same statements on the same engine, in a file that others can look into. */
export const phone = { database: new BetterDatabase(process.env.TRACK_DATABASE ?? ':memory:') };
phone.database.pragma('synchronous = OFF'); // a killed process loses nothing by it, a dead battery would

export const openDatabaseAsync = async () => ({
  runAsync: async (sql: string, values: unknown[]) => phone.database.prepare(sql).run(values),
  getAllAsync: async (sql: string, values: unknown[]) => phone.database.prepare(sql).all(values),
  closeAsync: async () => {},
  async withTransactionAsync(steps: () => Promise<void>) {
    phone.database.exec('BEGIN');
    try {
      await steps();
      phone.database.exec('COMMIT');
    } catch (error) {
      phone.database.exec('ROLLBACK');
      throw error;
    }
  },
});
