import { deferred } from '@/base/deferred';
import { unsent } from '@/net/unsent';
import { PlanRequests } from './PlanRequests';

jest.mock('@/net/models', () => ({}));

it('drops records only after the answers that are on their way', async () => {
  const answer = deferred<void>();
  void unsent.add(answer.promise);
  const post = jest.fn();
  const requests = new PlanRequests({ get: post, list: post, post }, () => 7);
  const dropped = requests.restudyAction({ upId: 900, planEncodes: [] });
  await new Promise(setImmediate);
  expect(post).not.toHaveBeenCalled();
  answer.resolve();
  await dropped;
  expect(post).toHaveBeenCalledTimes(1);
});
