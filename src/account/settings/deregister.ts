import { beforeSecondTry } from '@/base/pause';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel, sysSessionModel } from '@/net/models';
import { getStudent } from '@/net/student/students';

/**
 * Ends the account for good, and tells whether it is gone. When the reply gets lost, the end of the session says so: right
 * before, the back end still knew it. Fails while nobody can say.
 */
export async function deregister(accId: number): Promise<boolean> {
  const isSignedIn = () => sysAccountModel.id.getValue() === accId;
  // Any question will do: the client ends a session that the back end doesn't know.
  await getStudent();
  if (!isSignedIn()) return false;
  const type = sysSessionModel.getValue('loginType') === 'Apple登录' ? 'apple' : 'weixin';
  const reply = await apiClient.postRaw('/api/user/deregisterAccount', { accId, type });
  // A refusal may also end the session; then there is no reply, either.
  if (reply || !isSignedIn()) return reply?.code === 200;
  await beforeSecondTry();
  await getStudent();
  return !isSignedIn();
}
