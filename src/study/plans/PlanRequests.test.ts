import { deferred } from '@/base/deferred';
import type { ApiEnvelope } from '@/net/http/ApiClient';
import { unsent } from '@/net/unsent';
import { PlanRequests } from './PlanRequests';

it.each<{ name: string; reply: Partial<ApiEnvelope> | null; plans: unknown }>([
  { name: 'a new pupil without data', reply: { code: 200, data: null }, plans: [] },
  { name: 'a refusal', reply: { code: 500, data: null }, plans: null },
  { name: 'no answer', reply: null, plans: null },
])('reads the plans of $name', async ({ reply, plans }) => {
  const getRaw = async () => reply as never;
  const requests = new PlanRequests({ getRaw, get: getRaw, post: getRaw }, () => 7);
  expect([await requests.textbookPlans(), await requests.wordPlans()]).toEqual([plans, plans]);
});

it('drops records only after the answers that are on their way', async () => {
  const answer = deferred<void>();
  void unsent.add(answer.promise);
  const post = jest.fn();
  const requests = new PlanRequests({ getRaw: post, get: post, post }, () => 7);
  const dropped = requests.restudyAction({ upId: 900, planEncodes: [] });
  await new Promise(setImmediate);
  expect(post).not.toHaveBeenCalled();
  answer.resolve();
  await dropped;
  expect(post).toHaveBeenCalledTimes(1);
});
