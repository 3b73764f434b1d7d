import { Loaded } from '@/base/Loaded';
import { Queue } from '@/base/Queue';
import { as, having, listOrEmpty, numbers, type Reader, recordOf, wholeList } from '@/base/reading';
import type { ApiClient } from '@/net/http/ApiClient';

export interface TeamMate {
  /** The number of the link between the two pupils: to dissolve the team takes it. */
  id: number;
  usId: number;
  name?: string;
  avatar?: string;
}

/**
 * Reads links as the other pupils in them, whose ids and names stand under these names. An empty list may come as null, or
 * not at all.
 */
function readMates(idName: string, nickName: string): Reader<TeamMate[]> {
  const read = wholeList((link): TeamMate | undefined => {
    const given = as.record(link);
    const [id, usId] = [as.number(given?.id), as.number(given?.[idName])];
    if (id === undefined || usId === undefined) return undefined;
    return { id, usId, name: as.text(given?.[nickName]), avatar: as.text(given?.avatar) };
  });
  return (links) => read(links ?? []);
}

const readRelations = recordOf<{ relations?: TeamMate[]; reverseRelations?: TeamMate[] }>({
  /** Those whom the pupil has invited, and those who have invited the pupil. */
  relations: readMates('relationUsid', 'relationName'),
  reverseRelations: readMates('usId', 'reverseRelationName'),
});

/** `mate` is null without a team-mate. */
const readTeam: Reader<{ mate: TeamMate | null }> = (reply) => {
  const { relations, reverseRelations } = readRelations(reply) ?? {};
  // Links that can't be read don't say that there is no team.
  return relations && reverseRelations && { mate: [...relations, ...reverseRelations][0] ?? null };
};

export interface TeamRewardEntry {
  relationUsid: number;
  relationName?: string;
  relationAvatar?: string;
  amount: number;
  gmtCreated: number | string;
}

const readReward = recordOf<TeamRewardEntry>({ ...numbers('relationUsid', 'amount'), relationName: 'text' });
const readRewards = recordOf<{ teams: TeamRewardEntry[] }>({
  teams: listOrEmpty(having('amount', readReward)),
});

export interface Notice {
  title: string;
  content: string;
}

const refusal = (content: string): Notice => ({ title: '组队失败', content });

/** The pupil's team of two. */
export class Team extends Loaded<{ mate: TeamMate | null }> {
  private joins = new Queue();

  constructor(
    private client: Pick<ApiClient, 'one' | 'post' | 'del'>,
    private studentId: () => number | null,
  ) {
    super();
  }

  /** Null when the back end doesn't say, which is not the same as no team. */
  getGroupUser = (usId = this.studentId()) =>
    this.client.one('/game/relation/list', { usId, type: 'card' }, readTeam);

  show = () => this.load(() => this.getGroupUser());
  hide = () => this.drop();

  /** Follows an invitation. Undefined when there is nothing to say, or a request failed. */
  join = (inviter: number): Promise<Notice | undefined> =>
    this.joins.run(() => this.follow(inviter)).catch(logged);

  private async follow(inviter: number): Promise<Notice | undefined> {
    const me = this.studentId();
    const theirs = await this.getGroupUser(inviter);
    if (inviter === me) return refusal('自己不能和自己组队');
    if (!theirs || theirs.mate?.usId === me) return undefined;
    if (theirs.mate) return refusal('对方已经有队友了');
    const mine = await this.getGroupUser(me);
    if (!mine) return undefined;
    this.change(mine);
    if (mine.mate) return refusal('你已经有队友了');
    const link = { usId: inviter, relationUsid: me, type: 'card', reason: '组队' };
    if (!(await this.client.post('/game/relation', link))) return undefined;
    await this.show();
    return { title: '组队成功', content: '快和队友一起学习吧' };
  }

  delGroupUser = async (): Promise<void> => {
    const mate = this.current().answer?.mate;
    if (!mate) return;
    if (await this.client.del(`/game/relation/${mate.id}`).catch(logged)) this.change({ mate: null });
    // Another device may have dissolved the team before.
    else await this.show();
  };

  /** What came of studying together. */
  getGroupCups = async (): Promise<TeamRewardEntry[] | null> => {
    const asked = { usId: this.studentId(), type: 'card' };
    return (await this.client.one('/game/point/listTeam', asked, readRewards))?.teams ?? null;
  };
}

const logged = (error: unknown) => {
  console.warn('The team could not be changed', error);
  return undefined;
};
