import * as SQLite from 'expo-sqlite';
import { makeQueue } from '@/lib/queue';
import { noop } from '@/lib/values';
import { completeFiles } from './completeFiles';
import { catchWorker, renewWorker } from './renewableWorker';

type Value = string | number | null;
type Statements = {
  run: (sql: string, ...values: Value[]) => Promise<void>;
  all: <Row>(sql: string, ...values: Value[]) => Promise<Row[]>;
};
export type Database = Statements & {
  /** All or nothing. The steps take the statements that they are given: the database itself waits for their end. */
  transaction: (steps: (inside: Statements) => Promise<void>) => Promise<void>;
  /** Before it is opened anew: as long as it is open, everybody gets the same connection. */
  close: () => Promise<void>;
};

/**
 * The device's own SQL database: for lists that grow, such as the track of a running job. A browser lets one tab at a
 * time have it; in the others this fails.
 */
export async function openDatabase(name: string): Promise<Database> {
  catchWorker();
  await completeFiles().catch(noop); // a private window has no files
  const database = await SQLite.openDatabaseAsync(name).catch((error: unknown) => {
    renewWorker();
    throw error;
  });
  const statements: Statements = {
    run: async (sql, ...values) => void (await database.runAsync(sql, values)),
    all: (sql, ...values) => database.getAllAsync(sql, values),
  };
  // SQLite refuses a transaction while another is open, and takes any other statement into the open one.
  const inTurn = makeQueue();
  return {
    run: (sql, ...values) => inTurn(() => statements.run(sql, ...values)),
    all: <Row>(sql: string, ...values: Value[]) => inTurn(() => statements.all<Row>(sql, ...values)),
    transaction: (steps) => inTurn(() => database.withTransactionAsync(() => steps(statements))),
    close: () => inTurn(() => database.closeAsync()),
  };
}
