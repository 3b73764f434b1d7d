import { randomBytes } from 'node:crypto';
import { DatabaseSync, type SQLTagStore } from 'node:sqlite';
import { crc32 } from 'node:zlib';

// Unit ids are those of the lists, so that a word book's two learning strategies keep apart.
const TABLES = {
  account: `
    accId integer primary key autoincrement,
    identity text not null unique,
    unionId text not null, appleId text not null,
    nick text not null, avatar text not null,
    defaultStudentID integer not null default 0`,
  mergedAccount: `
    accId integer primary key,
    intoAccId integer not null references account`,
  student: `
    usId integer primary key autoincrement,
    accId integer not null references account,
    name text not null, avatar text not null default '',
    grade integer, phase integer,
    level text not null default 'A1',
    studyWeekdays text not null default '1,2,3,4,5',
    dailyGoalMinutes integer not null default 20`,
  formerGoal: `
    usId integer not null references student,
    before integer not null, minutes integer not null,
    primary key (usId, before)`,
  plan: `
    usId integer not null references student,
    tbId integer not null, strategyId integer not null,
    tbuId integer not null, practiceIdx integer not null,
    studyNum integer not null, reviewNum integer not null,
    studing integer not null, lastUse integer not null, turnedAt integer not null,
    primary key (usId, tbId, strategyId)`,
  practiceUnit: `
    upId integer primary key autoincrement,
    usId integer not null references student,
    tbuId integer not null,
    unique (usId, tbuId)`,
  record: `
    upId integer not null references practiceUnit,
    planEncode text not null, elementIdx integer not null,
    usId integer not null,
    score real not null, result text not null, audio text not null,
    studyTime integer not null, subTime real not null, listenTime real not null,
    sourceTab text not null, at integer not null,
    primary key (upId, planEncode, elementIdx)`,
  ownUnit: `
    tbuId integer primary key,
    usId integer not null references student,
    made text not null`,
  restudy: `
    upId integer not null references practiceUnit,
    planEncode text not null,
    primary key (upId, planEncode)`,
  studyLog: `
    usId integer not null references student,
    at integer not null, action text not null, element text not null,
    tbuId integer,
    studyTime integer not null, upId integer, planEncode text,
    tbcId integer, elementIdx integer, score real`,
  favourite: `
    usId integer not null references student,
    type integer not null, tbuId integer not null, tbcId integer not null, elementIdx integer not null,
    at integer not null,
    primary key (usId, type, tbuId, tbcId, elementIdx)`,
  errorItem: `
    usId integer not null references student,
    action text not null, tbuId integer not null, tbcId integer not null, elementIdx integer not null,
    result text not null, at integer not null,
    primary key (usId, action, tbuId, tbcId, elementIdx)`,
  userItem: `
    usId integer not null references student,
    type text not null, name text not null, content text not null, at integer not null,
    primary key (usId, type, name)`,
  recordExt: `
    usId integer not null references student,
    keyName text not null, result text not null,
    primary key (usId, keyName)`,
  feedback: `
    usId integer not null references student,
    type text not null, feedback text not null, at integer not null,
    primary key (usId, type)`,
  point: `
    usId integer not null references student,
    type text not null, amount integer not null, reason text not null, remark text not null,
    at integer not null`,
  gameContent: `
    usId integer not null references student,
    type text not null, remark text not null, content text not null, at integer not null,
    primary key (usId, type)`,
  team: `
    id integer primary key autoincrement,
    usId integer not null references student, relationUsid integer not null references student,
    at integer not null`,
  teamReward: `
    usId integer not null references student, relationUsid integer not null references student,
    day text not null, amount integer not null, at integer not null,
    primary key (usId, relationUsid, day)`,
  audioList: `
    usId integer primary key references student,
    tbuIds text not null, last text not null`,
  photobook: `
    id integer primary key autoincrement,
    usId integer not null references student,
    tbuId integer not null references ownUnit,
    title text not null, at integer not null`,
  photoarticle: `
    id integer primary key autoincrement,
    usId integer not null references student,
    tbuId integer not null references ownUnit,
    title text not null, status text not null, at integer not null`,
  spoken: `
    text text primary key,
    audio text not null, ms integer not null, ipa text not null`,
  object: `
    key text primary key,
    bytes blob, says text,
    at integer not null`,
};

/** What belongs to an account or a student goes with it. */
const cascading = (columns: string) => columns.replace(/references \w+/g, '$& on delete cascade');

// Tables that changed since the data was written start anew: it is sample data.
const SCHEMA_VERSION = crc32(Object.entries(TABLES).flat().map(cascading).join()) >>> 1;

/** The sandbox's data: one SQLite file, read and written through statements with bound values. */
export class Store {
  readonly sql: SQLTagStore;
  private db: DatabaseSync;

  constructor(file: string) {
    this.db = new DatabaseSync(file);
    // A second sandbox may use the same folder: each waits so many ms for the other.
    this.db.exec('pragma busy_timeout = 5000');
    this.db.exec('pragma journal_mode = wal; pragma synchronous = off; pragma foreign_keys = on;');
    this.db.exec('create table if not exists setting (name text primary key, value text not null) strict');
    this.transaction(() => this.createTables());
    this.sql = this.db.createTagStore();
  }

  /** All or nothing: a refused request leaves no half of its effects. */
  transaction<Result>(work: () => Result): Result {
    if (this.db.isTransaction) return work();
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

  /** A secret made once and kept with the data, so that what it signed outlives a restart and a reset. */
  secret(name: string): string {
    const fresh = randomBytes(32).toString('hex');
    this.sql.run`insert into setting values (${name}, ${fresh}) on conflict do nothing`;
    return (this.sql.get`select value from setting where name = ${name}` as { value: string }).value;
  }

  /** Forgets everything but the secrets, so that a signed-in sample pupil stays signed in. */
  clear(): void {
    this.transaction(() => {
      for (const table of Object.keys(TABLES).reverse()) this.db.exec(`delete from ${table}`);
      this.db.exec('delete from sqlite_sequence');
    });
  }

  close(): void {
    this.db.close();
  }

  private createTables(): void {
    const { user_version: version } = this.db.prepare('pragma user_version').get() as {
      user_version: number;
    };
    if (version === SCHEMA_VERSION) return;
    for (const table of Object.keys(TABLES).reverse()) this.db.exec(`drop table if exists ${table}`);
    for (const [table, columns] of Object.entries(TABLES)) {
      this.db.exec(`create table ${table} (${cascading(columns)}) strict`);
    }
    this.db.exec(`pragma user_version = ${SCHEMA_VERSION}`);
  }
}
