import { randomBytes } from 'node:crypto';
import { DatabaseSync, type SQLTagStore } from 'node:sqlite';

const SCHEMA = `
create table if not exists setting (name text primary key, value text not null) strict;
create table if not exists account (
  accId integer primary key autoincrement,
  identity text not null unique,
  unionId text not null default '',
  appleId text not null default '',
  nick text not null default '',
  avatar text not null default '',
  defaultStudentID integer not null default 0
) strict;
create table if not exists student (
  usId integer primary key autoincrement,
  accId integer not null references account on delete cascade,
  name text not null,
  avatar text not null default '',
  grade integer,
  phase integer,
  level text not null default 'A1',
  studyWeekdays text not null default '1,2,3,4,5',
  dailyGoalMinutes integer not null default 20
) strict;
create table if not exists object (key text primary key, bytes blob not null, at integer not null) strict;
`;

// Each before the tables that it refers to.
const DATA_TABLES = ['object', 'student', 'account'];

/** The sandbox's data: one SQLite file, read and written through statements with bound values. */
export class Store {
  readonly sql: SQLTagStore;
  private db: DatabaseSync;

  /** @param file a path, or ":memory:" */
  constructor(file: string) {
    this.db = new DatabaseSync(file);
    this.db.exec('pragma journal_mode = wal; pragma synchronous = off; pragma foreign_keys = on;');
    this.db.exec(SCHEMA);
    this.sql = this.db.createTagStore();
  }

  /** All or nothing: a refused request leaves no half of its effects. */
  transaction<Result>(work: () => Result): Result {
    this.db.exec('begin immediate');
    try {
      const result = work();
      this.db.exec('commit');
      return result;
    } catch (error) {
      this.db.exec('rollback');
      throw error;
    }
  }

  /** A secret made once and kept with the data, so that what it signed outlives a restart. */
  secret(name: string): string {
    const fresh = randomBytes(32).toString('hex');
    this.sql.run`insert into setting values (${name}, ${fresh}) on conflict do nothing`;
    return (this.sql.get`select value from setting where name = ${name}` as { value: string }).value;
  }

  writeObject(key: string, bytes: Buffer, at: number): void {
    this.sql.run`
      insert into object values (${key}, ${bytes}, ${at})
      on conflict (key) do update set bytes = excluded.bytes, at = excluded.at`;
  }

  readObject(key: string): Buffer | undefined {
    const row = this.sql.get`select bytes from object where key = ${key}` as
      | { bytes: Uint8Array }
      | undefined;
    return row && Buffer.from(row.bytes);
  }

  /** Forgets all data but the secrets, so that a signed-in sample pupil stays signed in. */
  clear(): void {
    this.transaction(() => {
      for (const table of DATA_TABLES) this.db.exec(`delete from ${table}`);
      this.db.exec('delete from sqlite_sequence');
    });
  }

  close(): void {
    this.db.close();
  }
}
