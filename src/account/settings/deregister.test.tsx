import { apiClient } from '@/net/apiClient';
import { clearSession, sysAccountModel } from '@/net/models';
import { deregister } from './deregister';

jest.mock('@/base/pause', () => ({ beforeSecondTry: async () => {} }));

/** What the back end answers to a question: the list of students, or that it doesn't know the session. */
const known = async () => [];
const unknown = () => clearSession().then(() => null);
const offline = () => Promise.reject(new Error('网络异常'));
/** What comes back of the request to end the account. */
const says = (code: number) => async () => ({ code, errorMsg: '', data: null });
const lost = async () => null;

it.each([
  { name: 'is gone when the back end says so', reply: says(200), is: true },
  { name: 'lives on after a refusal', reply: says(500), is: false },
  { name: 'lives on after a refusal that ends the session', reply: unknown, is: false },
  { name: 'is gone when the reply was lost and the session has ended', after: unknown, is: true },
  { name: 'lives on when the request was lost', after: known, is: false },
  { name: 'may live on as long as nobody answers', after: offline, is: undefined },
  { name: 'may live on when the session had ended before', before: unknown, after: unknown, is: false },
])('an account $name', async ({ reply = lost, before = known, after = known, is }) => {
  await sysAccountModel.setData({ accId: 5 });
  jest.spyOn(apiClient, 'get').mockReset().mockImplementationOnce(before).mockImplementationOnce(after);
  jest.spyOn(apiClient, 'postRaw').mockImplementation(reply);
  expect(await deregister(5).catch(() => undefined)).toBe(is);
});
