import { Loaded } from '@/base/Loaded';
import { Queue } from '@/base/Queue';
import type { ApiClient } from '@/net/http/ApiClient';

/** The links of a pupil with others: with those whom they invited, and with those who invited them. */
interface TeamRelations {
  relations: { id: number; relationUsid: number; relationName: string; avatar: string }[];
  reverseRelations: { id: number; usId: number; reverseRelationName: string; avatar: string }[];
}

export interface TeamMate {
  /** The number of the link between the two pupils: to dissolve the team takes it. */
  id: number;
  usId: number;
  name: string;
  avatar: string;
}

export interface TeamRewardEntry {
  relationUsid: number | string;
  relationName: string;
  relationAvatar: string;
  amount: number;
  gmtCreated: number | string;
}

/** Null without a team-mate. A mate without a picture is one all the same. */
function mateOf({ relations, reverseRelations }: Partial<TeamRelations>): TeamMate | null {
  const [invited] = relations ?? [];
  if (invited) {
    const { id, relationUsid, relationName, avatar } = invited;
    return { id, usId: Number(relationUsid), name: relationName, avatar };
  }
  const [inviter] = reverseRelations ?? [];
  return inviter
    ? {
        id: inviter.id,
        usId: Number(inviter.usId),
        name: inviter.reverseRelationName,
        avatar: inviter.avatar,
      }
    : null;
}

export interface Notice {
  title: string;
  content: string;
}

const refusal = (content: string): Notice => ({ title: '组队失败', content });

/** The pupil's team of two. */
export class Team extends Loaded<{ mate: TeamMate | null }> {
  private joins = new Queue();

  constructor(
    private client: Pick<ApiClient, 'get' | 'post' | 'del'>,
    private studentId: () => number | null,
  ) {
    super();
  }

  /** Null when the back end doesn't say, which is not the same as no team. */
  getGroupUser = async (usId = this.studentId()): Promise<{ mate: TeamMate | null } | null> => {
    const links = await this.client.get<TeamRelations>('/game/relation/list', { usId, type: 'card' });
    return links && { mate: mateOf(links) };
  };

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
    const mine = await this.getGroupUser();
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
    if (mate && (await this.client.del(`/game/relation/${mate.id}`).catch(logged)))
      this.change({ mate: null });
  };

  /** What came of studying together. */
  getGroupCups = async (): Promise<TeamRewardEntry[] | null> => {
    const answer = await this.client.get<{ teams?: TeamRewardEntry[] }>('/game/point/listTeam', {
      usId: this.studentId(),
      type: 'card',
    });
    return answer && (answer.teams ?? []);
  };
}

const logged = (error: unknown) => {
  console.warn('The team could not be changed', error);
  return undefined;
};
