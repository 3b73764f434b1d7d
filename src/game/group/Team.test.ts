import type { Reader } from '@/base/reading';
import { Team } from './Team';

const ME = 1;
const INVITER = 2;

interface Link {
  id: number;
  usId: number;
  relationUsid: number;
}

function setUp(links: Link[], offline: number[] = []) {
  const client = {
    async one<Kind>(_: string, query: object, read: Reader<Kind>) {
      const { usId } = query as { usId: number };
      if (offline.includes(usId)) return null;
      const reverseRelations = links.filter((link) => link.relationUsid === usId);
      const reply = {
        // Ids may come as texts.
        relations: links
          .filter((link) => link.usId === usId)
          .map((link) => ({ ...link, relationUsid: String(link.relationUsid), avatar: '' })),
        // An empty list may be left out.
        ...(reverseRelations.length > 0 && { reverseRelations }),
      };
      return read(reply) ?? null;
    },
    async post(_: string, link?: object) {
      links.push({ id: 9, ...(link as Omit<Link, 'id'>) });
      return 9 as never;
    },
    async del(path: string) {
      const at = links.findIndex(({ id }) => path === `/game/relation/${id}`);
      return (at < 0 ? null : links.splice(at, 1).length) as never;
    },
  };
  return { team: new Team(client, () => ME), links };
}

it.each([
  { name: 'the team is new', links: [], told: '快和队友一起学习吧', made: 1 },
  { name: 'it is the own one', inviter: ME, links: [], told: '自己不能和自己组队' },
  { name: 'they are a team already', links: [[INVITER, ME]], told: undefined },
  { name: 'the inviter has a mate', links: [[3, INVITER]], told: '对方已经有队友了' },
  { name: 'the pupil has a mate, even without a picture', links: [[ME, 3]], told: '你已经有队友了' },
  { name: "the inviter's team can't be read", links: [], offline: [INVITER], told: undefined },
  { name: "the pupil's team can't be read", links: [], offline: [ME], told: undefined },
])('answers an invitation when $name', async ({ inviter = INVITER, links, offline, told, made = 0 }) => {
  const known = links.map(([usId = 0, relationUsid = 0], id) => ({ id, usId, relationUsid }));
  const { team, links: after } = setUp([...known], offline);
  expect((await team.join(inviter))?.content).toBe(told);
  expect(after).toHaveLength(known.length + made);
  expect(team.current().answer?.mate?.usId).toBe(
    made ? INVITER : known.some(({ usId }) => usId === ME) ? 3 : undefined,
  );
});

it('joins once when an invitation is opened twice, and can leave again', async () => {
  const { team, links } = setUp([]);
  await Promise.all([team.join(INVITER), team.join(INVITER)]);
  expect(links).toHaveLength(1);
  await team.delGroupUser();
  expect([links, team.current().answer]).toEqual([[], { mate: null }]);
});

it('is without a mate, too, when another device has dissolved the team before', async () => {
  const { team, links } = setUp([{ id: 9, usId: ME, relationUsid: INVITER }]);
  await team.show();
  links.pop();
  await team.delGroupUser();
  expect(team.current().answer).toEqual({ mate: null });
});
