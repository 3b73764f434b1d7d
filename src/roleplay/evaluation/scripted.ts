import { ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { PendingReports } from './PendingReports';

/** A phone and a back end that answer as told; without an answer of its own a request succeeds. */
export function scriptedReports({
  stored = {},
  replies = {},
}: {
  stored?: object;
  replies?: Record<string, unknown[]>;
} = {}) {
  const entries = Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)]);
  const store = new ScriptedKeyValueStore(Object.fromEntries(entries));
  const signedIn = { usId: 7 as unknown, accId: 12 as unknown, token: 't' as string | null };
  const sent: [name: string, body: unknown][] = [];
  async function answer(path: string, body?: object) {
    const name = path.slice(path.lastIndexOf('/') + 1);
    sent.push([name, body]);
    const next = replies[name]?.shift();
    return typeof next === 'function' ? next() : next;
  }
  const postRaw = async (path: string, body?: object) => {
    const reply = await answer(path, body);
    return reply === undefined ? { code: 200, errorMsg: '', data: true } : reply;
  };
  const getRaw = async (path: string, query?: object) => {
    const data = await answer(path, query);
    return data === null ? null : { code: 200, errorMsg: '', data };
  };
  const reports = new PendingReports({
    store,
    client: { getRaw, postRaw } as never,
    identity: { usId: () => signedIn.usId, accId: () => signedIn.accId, token: () => signedIn.token },
  });
  const names = () => sent.map(([name]) => name);
  return { reports, store, signedIn, sent, names };
}
