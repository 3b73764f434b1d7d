import type { ApiEnvelope } from '@/net/http/ApiClient';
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
