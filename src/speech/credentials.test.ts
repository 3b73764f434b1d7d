import { SpeechKeys } from './credentials';

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', token: 'token' };
const minutes = 60_000;

beforeEach(() => jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => jest.useRealTimers());

function lender(reply: object | null) {
  const get = jest.fn(async () => reply);
  const account = { id: 1 };
  return { get, account, keys: new SpeechKeys({ get } as never, () => account.id) };
}

it.each([
  { name: 'seconds', scale: 1000 },
  { name: 'milliseconds', scale: 1 },
])('keeps keys until five minutes before they expire, told in $name', async ({ scale }) => {
  const { keys, get } = lender({ credentials, expiredTime: (Date.now() + 60 * minutes) / scale });
  await keys.get();
  jest.advanceTimersByTime(55 * minutes - 1);
  await expect(keys.get()).resolves.toEqual({ secretId: 'id', secretKey: 'key', token: 'token' });
  expect(get).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  await keys.get();
  expect(get).toHaveBeenCalledTimes(2);
});

it('borrows anew for another account', async () => {
  const { keys, get, account } = lender({ credentials, expiredTime: Date.now() + 60 * minutes });
  await keys.get();
  account.id = 2;
  await keys.get();
  expect(get).toHaveBeenCalledTimes(2);
});

it.each([null, {}, { credentials: { ...credentials, token: ' ' } }])('refuses %j', async (reply) => {
  await expect(lender(reply).keys.get()).rejects.toThrow('临时凭证不完整');
});
