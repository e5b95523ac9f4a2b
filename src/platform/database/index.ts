import * as SQLite from 'expo-sqlite';
import { makeQueue } from '@/lib/queue';
import { noop, wait } from '@/lib/values';
import { borrow } from '../tabs';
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
  /** Closes it for a tab that wants it */
  leave: () => Promise<void>;
};

const LONGEST_WAIT_MS = 10_000;
/** The files are held for a moment longer than the tab that has left them had them open. */
const TRIES = 4;
const TRY_AGAIN_MS = 300;

/** What this tab of the browser has taken from the others, for all of its databases */
let borrowing: Promise<() => void> | undefined;

async function leaveFiles(): Promise<void> {
  const release = await borrowing;
  await renewWorker();
  borrowing = undefined;
  release?.();
}

async function open(name: string, tries = TRIES): Promise<SQLite.SQLiteDatabase> {
  try {
    return await SQLite.openDatabaseAsync(name);
  } catch (error) {
    await renewWorker();
    if (tries === 1) throw error;
    await wait(TRY_AGAIN_MS);
    return open(name, tries - 1);
  }
}

/**
 * The device's own SQL database: for lists that grow, such as the track of a running job. A browser lets one tab at a
 * time have it: this fails where another one doesn't leave it. `onWanted` is called when another one asks for it.
 */
export async function openDatabase(name: string, onWanted: () => void): Promise<Database> {
  borrowing ??= borrow('database', LONGEST_WAIT_MS, onWanted);
  await borrowing.catch((error: unknown) => {
    borrowing = undefined;
    throw error;
  });
  catchWorker();
  await completeFiles().catch(noop); // a private window has no files
  const database = await open(name).catch(async (error: unknown) => {
    await leaveFiles();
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
    leave: () => inTurn(() => database.closeAsync().catch(noop).then(leaveFiles)),
  };
}
