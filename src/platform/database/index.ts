import * as SQLite from 'expo-sqlite';

type Value = string | number | null;
export type Database = {
  run: (sql: string, ...values: Value[]) => Promise<void>;
  all: <Row>(sql: string, ...values: Value[]) => Promise<Row[]>;
  /** All or nothing */
  transaction: (steps: () => Promise<void>) => Promise<void>;
};

/** The device's own SQL database: for lists that grow, such as the track of a running job. */
export async function openDatabase(name: string): Promise<Database> {
  const database = await SQLite.openDatabaseAsync(name);
  return {
    run: async (sql, ...values) => void (await database.runAsync(sql, values)),
    all: (sql, ...values) => database.getAllAsync(sql, values),
    transaction: (steps) => database.withTransactionAsync(steps),
  };
}
