import { borrowStorageCredentials, SpeechCredentials } from './credentials';

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', token: 'token' };
const minutes = 60_000;

beforeEach(() => jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => jest.useRealTimers());

function lender(reply: object | null) {
  const get = jest.fn(async () => reply);
  const account = { id: 1 };
  const { getFederationToken: lend, forget } = new SpeechCredentials({ get } as never, () => account.id);
  return { get, account, lend, forget };
}

it.each([
  { name: 'seconds', scale: 1000 },
  { name: 'milliseconds', scale: 1 },
])('keeps credentials until five minutes before they expire, told in $name', async ({ scale }) => {
  const { lend, get } = lender({ credentials, expiredTime: (Date.now() + 60 * minutes) / scale });
  await lend();
  jest.advanceTimersByTime(55 * minutes - 1);
  await expect(lend()).resolves.toMatchObject({ secretId: 'id', secretKey: 'key', token: 'token' });
  expect(get).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  await lend();
  expect(get).toHaveBeenCalledTimes(2);
});

it('borrows anew for another account, and after a refusal', async () => {
  const { lend, forget, get, account } = lender({ credentials, expiredTime: Date.now() + 60 * minutes });
  await lend();
  account.id = 2;
  await lend();
  expect(get).toHaveBeenCalledTimes(2);
  forget();
  await lend();
  expect(get).toHaveBeenCalledTimes(3);
});

it.each([null, {}, { credentials: { ...credentials, token: ' ' } }])('refuses %j', async (reply) => {
  await expect(lender(reply).lend()).rejects.toThrow('临时凭证不完整');
});

it.each([
  { reply: { credentials }, lent: { tmpSecretId: 'id', tmpSecretKey: 'key', sessionToken: 'token' } },
  { reply: null },
])('lends to the storage $lent for $reply', async ({ reply, lent }) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const answer = await borrowStorageCredentials({ get: async () => reply } as never);
  expect(answer).toEqual(lent && expect.objectContaining(lent));
  expect(warn).toHaveBeenCalledTimes(lent ? 0 : 1);
});
