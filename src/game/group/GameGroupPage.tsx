import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getFileCdnUrl } from '@/base/files';
import { type PageProps, readParams } from '@/base/routeParams';
import { useStore } from '@/base/Store';
import { useLoaded } from '@/base/useLoaded';
import { useVisits } from '@/base/useVisits';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { shareModal } from '@/net/share';
import { Dialog } from '@/ui/Dialog';
import { Pending } from '@/ui/Pending';
import { Picture } from '@/ui/Picture';
import { Header } from '@/ui/page';
import { column, Ink, StyleSheet, s } from '@/ui/theme';
import { Night } from '../frame/Night';
import { cardPath } from '../records';
import { Rewards } from './Rewards';
import { type Notice, Team } from './Team';
import { TeamPanel } from './TeamPanel';

/** The friend who follows this link joins the pupil's team. */
function handleShare() {
  const query = `?shareId=${studentId()}&friendId=${studentId()}`;
  void shareModal.open({
    title: '组队一起学习，奖杯翻倍不是梦！',
    path: `/game/group${query}`,
    miniProgramPath: `/gameCard/group${query}`,
    imageUrl: getFileCdnUrl(cardPath('bg.jpg')),
  });
}

const LEAVING: Notice = { title: '解除好友组队关系', content: '将无法获得额外奖励' };

/** Two pupils who study together, and what they get for it. */
export function GameGroupPage({ route }: PageProps) {
  const { bottom } = useSafeAreaInsets();
  const [team] = useState(() => new Team(apiClient, studentId));
  useVisits(team);
  const { answer, failed } = useStore(team);
  const rewards = useLoaded(team.getGroupCups);
  function retry() {
    void team.show();
    rewards.retry();
  }
  const [notice, tell] = useState<Notice>();
  const [isOpen, setOpen] = useState(false);
  function open(next: Notice) {
    tell(next);
    setOpen(true);
  }

  const join = useEffectEvent(async () => {
    const { friendId } = readParams(route.params, { friendId: 'number' });
    const news = friendId && (await team.join(friendId));
    if (news) open(news);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each invitation that opens the page counts once
  useEffect(() => {
    void join();
  }, [route.params]);

  const isLeaving = notice === LEAVING;
  return (
    <Night>
      <Header titleColor={Ink.onColor} bgTransparent hairline={false} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: Math.max(bottom, s(20)) }]}>
        <Picture path={cardPath('group-slogin.png')} label="组队学习，奖杯翻倍" style={styles.slogan} />
        <TeamPanel mate={answer?.mate} onInvite={handleShare} onLeave={() => open(LEAVING)} />
        {answer && rewards.answer ? (
          <Rewards rewards={rewards.answer} hasMate={!!answer.mate} onInvite={handleShare} />
        ) : (
          <Pending failed={failed || rewards.failed} onRetry={retry} color={Ink.onColor} />
        )}
      </ScrollView>
      <Dialog
        {...notice}
        show={isOpen}
        setShow={setOpen}
        showCancel={isLeaving}
        confirmText={isLeaving ? '确定' : '知道了'}
        confirm={isLeaving ? () => void team.delGroupUser() : undefined}
      />
    </Night>
  );
}

const styles = StyleSheet.create({
  page: { ...column, gap: s(20), paddingHorizontal: s(16) },
  slogan: { alignSelf: 'center', width: s(270), height: s(149) },
});
