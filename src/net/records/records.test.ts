import type {
  AccountRecord,
  LoginResponse,
  SessionRecord,
  StudentRecord,
  WechatProfile,
} from '@/base/records';
import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { forgetStudent } from './forgetStudent';
import { LocalModel } from './LocalModel';
import { movedStore } from './movedStore';
import { SessionRecords } from './SessionRecords';

/** A store whose reads wait until the test lets them go. */
class SlowStore {
  texts = new Map<string, string>();
  private reads: (() => void)[] = [];
  constructor(private held = false) {}
  release() {
    this.held = false;
    for (const go of this.reads) go();
  }
  async get(key: string) {
    if (this.held) await new Promise<void>((resolve) => this.reads.push(resolve));
    return this.texts.get(key) ?? null;
  }
  async set(key: string, value: string) {
    this.texts.set(key, value);
  }
  async remove(key: string) {
    this.texts.delete(key);
  }
}

const stored = (store: SlowStore, key = 'k') => JSON.parse(store.texts.get(key) ?? 'null');

describe('a local model', () => {
  interface Panel {
    id: number;
    open?: boolean;
    height?: number;
  }

  it('answers from memory, merges fields and stores the whole record', async () => {
    const store = new SlowStore();
    const panel = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    await panel.setData({ id: 0, open: false });
    const writing = panel.setData({ height: 5 });
    expect([panel.id.getValue(), panel.getValue('open'), panel.getValue('height')]).toEqual([0, false, 5]);
    await writing;
    expect(stored(store)).toEqual({ id: 0, open: false, height: 5 });

    const reopened = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    expect(reopened.getValue('id')).toBeNull();
    expect(await reopened.getData()).toEqual({ id: 0, open: false, height: 5 });
    await reopened.clearData();
    expect(await reopened.getData()).toBeNull();
  });

  it('keeps what was written while the store was still being read', async () => {
    const store = new SlowStore(true);
    store.texts.set('k', '{"id":1,"height":5}');
    const panel = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    const writing = panel.setData({ id: 2 });
    store.release();
    await writing;
    expect(await panel.getData()).toEqual({ id: 2, height: 5 });
    expect(stored(store)).toEqual({ id: 2, height: 5 });
  });

  it('does not bring back what was cleared while the store was still being read', async () => {
    const store = new SlowStore(true);
    store.texts.set('k', '{"id":1}');
    const panel = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    const clearing = panel.clearData();
    store.release();
    await clearing;
    expect([panel.getValue('id'), await panel.getData(), stored(store)]).toEqual([null, null, null]);
  });

  it('does not read back what the store failed to remove', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    const store = new SlowStore();
    const panel = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    await panel.setData({ id: 1 });
    jest.spyOn(store, 'remove').mockRejectedValueOnce(new Error('locked'));
    await panel.clearData();
    expect(stored(store)).toEqual({ id: 1 });
    expect([await panel.getData(), stored(store)]).toEqual([null, null]);
    expect(warn).toHaveBeenCalledWith('清除缓存失败', expect.any(Error));
    warn.mockRestore();
  });

  it('goes on without a record when the stored text is broken', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    const store = new SlowStore();
    store.texts.set('k', '{"id":');
    const panel = new LocalModel<Panel, 'id'>(store, 'k', 'id');
    expect(await panel.getData()).toBeNull();
    expect(warn.mock.calls.map(([text]) => text)).toEqual(['预加载缓存失败', '读取缓存失败']);
    warn.mockRestore();
  });
});

describe('a record that moves to the secure store', () => {
  it('leaves the old copy until the new one is written, and clears both', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    const secure = new SlowStore();
    const plain = new SlowStore();
    plain.texts.set('k', '{"token":"old"}');
    const store = movedStore(secure, plain);

    const locked = jest.spyOn(secure, 'set').mockRejectedValueOnce(new Error('locked'));
    expect(await store.get('k')).toBe('{"token":"old"}');
    expect(plain.texts.has('k')).toBe(true);

    locked.mockRestore();
    expect(await store.get('k')).toBe('{"token":"old"}');
    expect([secure.texts.has('k'), plain.texts.has('k')]).toEqual([true, false]);

    plain.texts.set('k', 'leftover');
    await store.remove('k');
    expect([secure.texts.has('k'), plain.texts.has('k')]).toEqual([false, false]);
    warn.mockRestore();
  });
});

describe('the session records', () => {
  function setUp() {
    const store = new SlowStore();
    const models = {
      account: new LocalModel<AccountRecord, 'accId'>(store, 'account', 'accId'),
      student: new LocalModel<StudentRecord, 'usId'>(store, 'student', 'usId'),
      session: new LocalModel<SessionRecord, 'token'>(store, 'session', 'token'),
      wechat: new LocalModel<WechatProfile, 'unionId'>(store, 'wechat', 'unionId'),
    };
    return { store, models, records: new SessionRecords(models) };
  }
  const account = { accId: 1, defaultStudentID: 12, unionId: 'u', students: [{ usId: 11 }, { usId: 12 }] };

  it('stores who has signed in', async () => {
    const { store, records } = setUp();
    const signedIn = await records.persistLoginSession({ token: 'a.b.c', account }, '微信登录');
    expect(signedIn).toEqual({ account, defaultStudent: { usId: 12 }, token: 'a.b.c' });
    expect(stored(store, 'account')).toEqual({ ...account, students: [] });
    expect(stored(store, 'student')).toEqual({ usId: 12 });
    expect(stored(store, 'wechat')).toEqual({ unionId: 'u' });
    expect(stored(store, 'session')).toEqual({ token: 'a.b.c', loginType: '微信登录' });

    await records.setSessionToken('');
    await records.setSessionToken('d.e.f');
    expect(stored(store, 'session')).toEqual({ token: 'd.e.f', loginType: '微信登录' });

    await records.persistLoginSession({ account: { accId: 2, students: [{ usId: 21 }] } }, 'Apple登录');
    expect(records.getSessionToken()).toBeNull();
    expect([...store.texts.keys()]).toEqual(['account', 'student']);
  });

  it.each<[string, Partial<LoginResponse> | null, string]>([
    ['no answer', null, '登录失败，请稍后再试'],
    ['no account id', { account: { ...account, accId: 0 } }, '登录信息异常(账号标识无效),请重新登录'],
    [
      'a default student who is not listed',
      { account: { ...account, defaultStudentID: 9 } },
      '登录信息不完整，请稍后再试',
    ],
    [
      'ids of different types',
      { account: { ...account, students: [{ usId: '12' as unknown as number }] } },
      '登录信息不完整，请稍后再试',
    ],
  ])('refuses %s and keeps the session before', async (_, reply, message) => {
    const { records } = setUp();
    await records.persistLoginSession({ token: 'a.b.c', account }, '微信登录');
    await expect(records.persistLoginSession(reply, '微信登录')).rejects.toThrow(message);
    expect(records.getSessionToken()).toBe('a.b.c');
  });
});

it('forgets all of a student and nothing of others, and tells when something stays', async () => {
  const others = {
    'qz-paid-card:420': '{}',
    'qz-article-teacher-7-ab-42': '[]',
    'study-pos-42': '{"usId":420}',
    'qz-ai-consent': '{}',
  };
  const own = {
    'qz-paid-card:42': '{}',
    'qz-article-teacher-42-ab-c': '[]',
    'qz-photobook-draft-42': '{}',
    'qz-listen-audiolist-snapshot-42': '{}',
    'study-pos-7': '{"u":1,"l":0,"usId":42}',
    cupNumber: '86',
    'cupNumber-usId': '42',
  };
  const store = new ScriptedKeyValueStore({ ...others, ...own });
  expect(await forgetStudent(store, 42)).toBe(true);
  expect(Object.fromEntries(store.entries)).toEqual(others);
  store.broken = true;
  expect(await forgetStudent(store, 42)).toBe(false);
});
