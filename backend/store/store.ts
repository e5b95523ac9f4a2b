import Database from 'better-sqlite3';

/** What a kind of record holds, beside the `id` and `createdAt` that the store gives it. */
export interface Kind<Data> {
  name: string;
  /** Never set: carries the type only. */
  data?: Data;
}

export type Stored<Data> = Data & { id: string; createdAt: string };

/** `const FIELDS = kind<FieldRecord>('field')` is all it takes to store something new. */
export const kind = <Data extends object>(name: string): Kind<Data> => ({ name });

/**
 * What the store looks for in a long list, as SQLite reads it. Values stand apart from the text, so that nothing a
 * caller sends becomes part of a query.
 */
export interface Condition {
  text: string;
  values: (string | number)[];
}

/** A member of a record, or of a part of it: "review.status". */
export const member = (path: string, record = 'data') => `${record} ->> '${path.includes('.') ? '$.' : ''}${path}'`;

type Value = string | number | boolean | null;
type Match<Data> = { [Member in keyof Data]?: Value };

/**
 * Keeps records as JSON documents in one SQLite file. Ids are decimal digits, rise, and are never used twice,
 * not even for records of two kinds. An index is made for every member that is ever searched by.
 */
export class Store {
  private readonly database: Database.Database;
  private readonly statements = new Map<string, Database.Statement>();

  /** Without a file the store lives in memory. */
  constructor(file: string | Buffer = ':memory:') {
    this.database = new Database(file);
    // FULL: else a power cut would take what was saved in the hours before, though everybody was told that it is safe.
    this.database.exec(`
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = FULL;
      CREATE TABLE IF NOT EXISTS records (id INTEGER PRIMARY KEY AUTOINCREMENT, kind TEXT NOT NULL, data TEXT NOT NULL);
      CREATE INDEX IF NOT EXISTS records_kind ON records (kind);
      CREATE TABLE IF NOT EXISTS contents (id INTEGER PRIMARY KEY, bytes BLOB NOT NULL);
      CREATE TABLE IF NOT EXISTS entries
        (id INTEGER NOT NULL, at REAL NOT NULL, data TEXT NOT NULL, PRIMARY KEY (id, at)) WITHOUT ROWID;
      CREATE TABLE IF NOT EXISTS writes (number INTEGER PRIMARY KEY AUTOINCREMENT, id INTEGER NOT NULL UNIQUE);
      INSERT INTO sqlite_sequence SELECT 'records', 0 WHERE NOT EXISTS (SELECT 1 FROM sqlite_sequence);
    `);
  }

  get<Data>({ name }: Kind<Data>, id: string | null | undefined): Stored<Data> | undefined {
    const [record] = this.read<Data>('SELECT id, data FROM records WHERE id = ? AND kind = ?', id ?? null, name);
    return record?.id === id ? record : undefined; // SQLite takes "20.0" and "020" for 20
  }

  /** The records whose members have these values, oldest first. Null finds those without one, undefined finds nothing. */
  find<Data>(kind: Kind<Data>, match: Match<Data> = {}): Stored<Data>[] {
    return this.select(kind, match);
  }

  /** The oldest of them. No other is read, however many there are. */
  first<Data>(kind: Kind<Data>, match: Match<Data>): Stored<Data> | undefined {
    return this.select(kind, match, 'LIMIT 1')[0];
  }

  private select<Data>({ name }: Kind<Data>, match: Match<Data>, limit = ''): Stored<Data>[] {
    if (Object.values(match).includes(undefined)) return [];
    const members = Object.keys(match);
    // SQLite uses a partial index only when the query names the kind itself, not a parameter.
    const conditions = [`kind = '${name}'`, ...members.map((member) => `data ->> '${member}' IS ?`)];
    const query = `SELECT id, data FROM records WHERE ${conditions.join(' AND ')} ORDER BY id ${limit}`;
    if (!this.statements.has(query)) for (const member of members) this.addIndex(name, [member]);
    const values = Object.values(match) as Value[];
    return this.read<Data>(query, ...values.map((value) => (typeof value === 'boolean' ? Number(value) : value)));
  }

  /**
   * The ids of the records that fulfil a condition, in an order such as ["id DESC"]. No record is read: with an index
   * over what a list is filtered and sorted by, ten thousand take a few milliseconds.
   */
  search({ name }: Kind<any>, { text, values }: Condition, order = ['id'], indexed: string[] = []): string[] {
    if (indexed.length) this.addIndex(name, indexed);
    const query = `SELECT id FROM records WHERE kind = '${name}' AND ${text} ORDER BY ${order.join()}`;
    return this.database.prepare(query).pluck().all(values).map(String);
  }

  /** Some members of the records that fulfil a condition, for figures over thousands. With an index over them, none is read. */
  pluck<Data, Member extends string & keyof Data>(
    { name }: Kind<Data>,
    members: Member[],
    { text, values }: Condition,
    indexed: string[] = [],
  ): Pick<Data, Member>[] {
    if (indexed.length) this.addIndex(name, indexed);
    const columns = members.map((member) => `data ->> '${member}' AS ${member}`);
    const query = `SELECT ${columns.join()} FROM records WHERE kind = '${name}' AND ${text}`;
    return this.database.prepare(query).all(values) as Pick<Data, Member>[];
  }

  /** With an `id`, a record that was there before comes back under it. */
  add<Data>({ name }: Kind<Data>, data: Data & { createdAt?: string }, id: string | null = null): Stored<Data> {
    const record = { createdAt: now(), ...data };
    const { lastInsertRowid } = this.run(
      'INSERT INTO records (id, kind, data) VALUES (?, ?, ?)',
      id,
      name,
      JSON.stringify(record),
    );
    return { ...record, id: String(lastInsertRowid) };
  }

  /** A member left out keeps its value, null clears it. */
  change<Data>(kind: Kind<Data>, id: string, changes: Partial<Data>): Stored<Data> {
    const { id: _, ...held } = this.get(kind, id)!;
    const given = Object.entries(changes).filter(([, value]) => value !== undefined);
    const record = { ...held, ...Object.fromEntries(given) };
    this.write(kind, id, record);
    return { ...record, id } as Stored<Data>;
  }

  /** The whole record anew: a member left out is gone. */
  replace<Data>(kind: Kind<Data>, id: string, data: Data & { createdAt: string }): Stored<Data> {
    this.write(kind, id, data);
    return { ...data, id };
  }

  remove({ name }: Kind<unknown>, id: string): void {
    if (this.run('DELETE FROM records WHERE id = ? AND kind = ?', id, name).changes > 0) this.numberWrite(id);
    this.run('DELETE FROM contents WHERE id = ?', id);
    this.run('DELETE FROM entries WHERE id = ?', id);
  }

  /**
   * Whether a record names one of these, whatever its kind but `except`. Reads them all: for what is rarely asked. A zip or
   * the number of a product may look like an id: only members such as `fieldId` and `memberIds` name records.
   */
  isNamed(ids: string[], except: Kind<any>): boolean {
    if (!ids.length) return false;
    const wanted = new Set(ids);
    const records = this.prepare('SELECT data FROM records WHERE kind <> ?').pluck().iterate(except.name);
    for (const data of records as Iterable<string>)
      for (const [, named] of data.matchAll(/(?:"id|Ids?)":("\d+"|\["[^\]]*)/g))
        if (named.match(/\d+/g)?.some((id) => wanted.has(id))) return true;
    return false;
  }

  /**
   * The number of the latest write, to this record or to any. Whatever makes a record another one, or removes it, has
   * the next number; what leaves it as it was has none.
   */
  lastWrite(id?: string): number {
    const query = `SELECT coalesce(max(number), 0) FROM writes ${id ? 'WHERE id = ?' : ''}`;
    return this.prepare(query)
      .pluck()
      .get(...(id ? [id] : [])) as number;
  }

  /** The latest id that was given: with each new record it rises. */
  lastId(): number {
    return this.prepare("SELECT seq FROM sqlite_sequence WHERE name = 'records'").pluck().get() as number;
  }

  /** For a part of a record that needs an id of its own. */
  newId(): string {
    const next = this.prepare("UPDATE sqlite_sequence SET seq = seq + 1 WHERE name = 'records' RETURNING seq");
    return String((next.get() as { seq: number }).seq);
  }

  /** The bytes of an uploaded file, kept under the id of its record. */
  readContent(id: string): Buffer | undefined {
    const row = this.prepare('SELECT bytes FROM contents WHERE id = ?').get(id) as { bytes: Buffer } | undefined;
    return row?.bytes;
  }

  writeContent(id: string, bytes: Uint8Array): void {
    this.run('INSERT OR REPLACE INTO contents (id, bytes) VALUES (?, ?)', id, bytes);
  }

  /** Something small of which a record has thousands, such as the points of a track. One is kept for each moment. */
  addEntry(id: string, at: number, data: object): void {
    this.run('INSERT OR IGNORE INTO entries (id, at, data) VALUES (?, ?, ?)', id, at, JSON.stringify(data));
  }

  countEntries(id: string): number {
    return this.prepare('SELECT count(*) FROM entries WHERE id = ?').pluck().get(id) as number;
  }

  /** In the order of their moments: all of them, or every so-manyth one. */
  readEntries<Entry>(id: string, step: number): (Entry & { at: number })[] {
    const all = 'SELECT at, data FROM entries WHERE id = ? ORDER BY at';
    const numbered = 'SELECT at, data, row_number() OVER (ORDER BY at) AS number FROM entries WHERE id = ?';
    const rows =
      step === 1 // numbering them takes as long as reading them
        ? this.prepare(all).all(id)
        : this.prepare(`SELECT at, data FROM (${numbered}) WHERE number % ? = 0`).all(id, step);
    return (rows as { at: number; data: string }[]).map(({ at, data }) => ({ ...JSON.parse(data), at }));
  }

  /** All that `work` writes, or nothing when it fails. */
  atomic<Result>(work: () => Result): Result {
    const isPart = this.database.inTransaction;
    this.database.exec('SAVEPOINT work');
    try {
      const result = work();
      this.database.exec('RELEASE work');
      return result;
    } catch (error) {
      // On a full disk the release itself fails. Left open, it would hold all that is saved from then on, and lose it.
      if (this.database.inTransaction) this.database.exec(isPart ? 'ROLLBACK TO work; RELEASE work' : 'ROLLBACK');
      throw error;
    }
  }

  /** The same records in a store of its own, in memory. */
  copy(): Store {
    return new Store(this.database.serialize());
  }

  /** What another thread opens these records from: their file, or where they live in memory, the bytes. */
  share(): string | Uint8Array {
    return this.database.memory ? this.database.serialize() : this.database.name;
  }

  /** The records of another thread as they are now, in memory: reading them keeps nobody waiting. */
  static openShared(shared: string | Uint8Array): Store {
    const bytes = Buffer.from(typeof shared === 'string' ? readDatabase(shared) : shared);
    bytes.fill(1, 18, 20); // memory has no write-ahead log, and SQLite opens nothing there that says it has
    return new Store(bytes);
  }

  close(): void {
    this.database.close();
  }

  private read<Data>(query: string, ...values: Value[]): Stored<Data>[] {
    const rows = this.prepare(query).all(...values) as { id: number; data: string }[];
    return rows.map(({ id, data }) => ({ ...JSON.parse(data), id: String(id) }));
  }

  private write({ name }: Kind<unknown>, id: string, record: object): void {
    const data = JSON.stringify(record);
    const query = 'UPDATE records SET data = ? WHERE id = ? AND kind = ? AND data <> ?';
    if (this.run(query, data, id, name, data).changes > 0) this.numberWrite(id);
  }

  private numberWrite(id: string): void {
    this.run('INSERT OR REPLACE INTO writes (id) VALUES (?)', id);
  }

  private run(query: string, ...values: (Value | Uint8Array)[]): Database.RunResult {
    return this.prepare(query).run(...values);
  }

  private prepare(query: string): Database.Statement {
    const statement = this.statements.get(query) ?? this.database.prepare(query);
    this.statements.set(query, statement);
    return statement;
  }

  private addIndex(kind: string, members: string[]): void {
    const index = [kind, ...members].join('_');
    const columns = members.map((path) => member(path));
    const isChanging = this.database.inTransaction;
    try {
      this.database.exec(`CREATE INDEX IF NOT EXISTS "${index}" ON records (${columns.join()}) WHERE kind = '${kind}'`);
    } catch (error) {
      // On a full disk people read on, only slower.
      if (isChanging || (error as { code?: string }).code !== 'SQLITE_FULL') throw error;
    }
  }
}

function readDatabase(file: string): Buffer {
  const database = new Database(file, { readonly: true });
  const bytes = database.serialize();
  database.close();
  return bytes;
}

/** Moments that the server sets have no "Z", as in production: the app must read them as UTC all the same. */
const now = () => new Date().toISOString().slice(0, 19);
