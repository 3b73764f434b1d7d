import { useState } from 'react';
import { getSubscription, isSubscribed } from '@/account/subscription';
import { router } from '@/base/router';
import { WECHAT_MINI_PROGRAM_USERNAME } from '@/base/settings';
import { useLoaded } from '@/base/useLoaded';
import { sysWechatModel } from '@/net/models';
import { shareModal } from '@/net/share';
import { wechat } from '@/platform/wechat';
import { toast } from '@/ui/toast';
import { useAfterClosing } from '@/ui/useAfterClosing';
import { invitationCard, type Pupil, subscriptionPage } from './links';
import type { ReportQuery } from './query';

interface SubscriptionOptions {
  query: ReportQuery;
  pupil?: Pupil;
  isOwn: boolean;
  /** Opens with the invitation. */
  invites: boolean;
}

const hasWeChat = () => wechat.isWXAppInstalled().catch(() => false);

/** How parents, teachers and family come to get the reports in WeChat: one dialog leads to the next. */
export function useSubscription({ query, pupil, isOwn, invites }: SubscriptionOptions) {
  const { answer: status } = useLoaded(async () => (isOwn ? getSubscription(null, query.stId) : null));
  const [open, setOpen] = useState<'choice' | 'invitation' | 'code' | undefined>(
    invites ? 'invitation' : undefined,
  );
  const { afterClosing, closing } = useAfterClosing();

  /** A code for another phone: this one has no WeChat. */
  async function showCode() {
    const weixin = await sysWechatModel.getData();
    if (weixin?.unionId) return setOpen('code');
    toast.say('请先绑定微信后再扫码订阅', 1500);
    router.navigate('/account/weixin');
  }

  async function subscribe() {
    if (!(await hasWeChat())) return showCode();
    const path = subscriptionPage(query, status?.followOfficalAccount);
    const target = { userName: WECHAT_MINI_PROGRAM_USERNAME, path, miniProgramType: 0 } as const;
    await wechat.launchMiniProgram(target).catch(() => toast.say('打开订阅页失败', 1500));
  }

  async function invite() {
    if (await hasWeChat()) await shareModal.open(invitationCard(query, pupil));
    else await showCode();
  }

  return {
    isSubscribed: isSubscribed(status),
    open,
    closing,
    /** What the report's own button does. */
    async start() {
      if (isSubscribed(status)) setOpen('invitation');
      else if (await hasWeChat()) setOpen('choice');
      else await showCode();
    },
    /** Closes the dialog, and goes on once it is gone. */
    close(next?: 'subscribe' | 'choose whom to invite' | 'invite') {
      const steps = { subscribe, invite, 'choose whom to invite': () => setOpen('invitation') };
      afterClosing(next && (() => void steps[next]()));
      setOpen(undefined);
    },
  };
}
