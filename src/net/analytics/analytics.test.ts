import { BehaviorAnalytics, type BehaviorEvent, type Identity } from './BehaviorAnalytics';
import { createSender } from './sender';

const settled = () => new Promise((resolve) => setTimeout(resolve));

function setUp() {
  const app = { who: { key: '1:2', usId: 2 } as Identity | null, agreed: true };
  const sent: BehaviorEvent[] = [];
  let ids = 0;
  const analytics = new BehaviorAnalytics({
    identity: () => app.who,
    hasConsent: async () => app.agreed,
    newId: () => `id-${++ids}`,
    now: () => Date.UTC(2024, 4, 1, 8, 30),
    async send(event) {
      sent.push(event);
      throw new Error('offline');
    },
  });
  return { app, sent, analytics };
}

it('tells of each visit once for each student', async () => {
  const { app, sent, analytics } = setUp();
  for (const active of [true, true, false, true]) {
    analytics.foreground(active);
    await settled();
  }
  app.who = { key: '1:3', usId: 3 };
  analytics.foreground(true);
  await settled();
  expect(sent.map(({ sessionId, usId }) => [sessionId, usId])).toEqual([
    ['id-1', 2],
    ['id-3', 2],
    ['id-3', 3],
  ]);
  expect(sent[0]).toEqual({
    schemaVersion: 1,
    eventId: 'id-2',
    sessionId: 'id-1',
    eventName: 'foreground',
    page: 'app',
    occurredAt: '2024-05-01T08:30:00.000Z',
    usId: 2,
  });
});

it('waits for the agreement, and drops what is out of date when it comes', async () => {
  const { app, sent, analytics } = setUp();
  app.agreed = false;
  analytics.foreground(true);
  await settled();
  app.agreed = true;
  analytics.foreground(true);
  analytics.foreground(false);
  await settled();
  expect(sent).toEqual([]);
  analytics.foreground(true);
  app.who = null;
  await settled();
  expect(sent).toEqual([]);
});

it('posts an event only for the student whom it was made for', async () => {
  const fetch = jest.fn(async () => new Response());
  let who: Identity = { key: '1:2', usId: 2 };
  const send = createSender({
    baseUrl: 'https://api.test//',
    platform: 'ios',
    fetch,
    getSessionToken: () => 'a.b.c',
    identity: () => who,
  });
  const event = { eventId: 'id' } as BehaviorEvent;
  await send(event, who);
  who = { key: '1:3', usId: 3 };
  await send(event, { key: '1:2', usId: 2 });
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(fetch).toHaveBeenCalledWith(
    'https://api.test/api/analytics/events',
    expect.objectContaining({
      body: '{"eventId":"id"}',
      headers: {
        'Content-Type': 'application/json',
        'X-Sorvane-Client': 'ios',
        Authorization: 'Bearer a.b.c',
      },
    }),
  );
});
