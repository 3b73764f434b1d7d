import { apiClient } from '@/net/apiClient';
import { clearSession, sysAccountModel } from '@/net/models';
import { deregister } from './deregister';

jest.mock('@/base/pause', () => ({ beforeSecondTry: async () => {} }));

/** What the back end answers to a question: the list of students, or that it doesn't know the session. */
const known = async () => [];
const unknown = () => clearSession().then(() => null);
const offline = () => Promise.reject(new Error('网络异常'));

it.each([
  { name: 'is gone when the back end says so', reply: { code: 200 }, is: true },
  { name: 'lives on after a refusal', reply: { code: 500 }, is: false },
  { name: 'is gone when the reply was lost and the session has ended', after: unknown, is: true },
  { name: 'lives on when the request was lost', after: known, is: false },
  { name: 'may live on as long as nobody answers', after: offline, is: undefined },
  { name: 'may live on when the session had ended before', before: unknown, after: unknown, is: false },
])('an account $name', async ({ reply = null, before = known, after = known, is }) => {
  await sysAccountModel.setData({ accId: 5 });
  jest.spyOn(apiClient, 'get').mockReset().mockImplementationOnce(before).mockImplementationOnce(after);
  jest.spyOn(apiClient, 'postRaw').mockResolvedValue(reply && { ...reply, errorMsg: '', data: null });
  expect(await deregister(5).catch(() => undefined)).toBe(is);
});
