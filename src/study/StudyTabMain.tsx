import { useState } from 'react';
import { useStore } from '@/base/Store';
import { Dialog } from '@/ui/Dialog';
import { RetryNotice } from '@/ui/RetryNotice';
import { FeedList } from './feed/FeedList';
import { FeedPlaceholder } from './feed/FeedPlaceholder';
import { GoalLine } from './GoalLine';
import { LessonRow } from './LessonRow';
import { LevelSheet } from './levels/LevelSheet';
import { needsLevel, switchLevel } from './levels/levels';
import { PlanSheet } from './levels/PlanSheet';
import { PlanButton } from './PlanButton';
import type { PlanItem } from './plans/records';
import { type CupState, PlanDrawer, type PlanTab, TabHeaderPlan } from './tab';
import { useLessons } from './useLessons';

interface StudyTabMainProps {
  tab: PlanTab;
  plan: PlanItem;
  cups: CupState;
  /** The tab is on screen. */
  focused: boolean;
}

/** The current plan: its lessons, and what opens over them. */
export function StudyTabMain({ tab, plan, cups, focused }: StudyTabMainProps) {
  const { feed, opener, lessons, questions, today } = useLessons(tab, plan);
  const shownUnit = useStore(feed.shownUnit);
  const [over, setOver] = useState<'plans' | 'settings'>();
  // A phone shows one window at a time: the dialog waits until the sheet is gone.
  const [sheetUp, setSheetUp] = useState(false);
  const [levelChanged, setLevelChanged] = useState(false);
  if (over && !focused) setOver(undefined);

  const turnTo = async (tbId: number, unit?: number) =>
    !!(await switchLevel(tab, { place: feed.place, tbId, unit }));

  async function stepLevel(tbId: number) {
    if (await turnTo(tbId)) setLevelChanged(true);
  }

  return (
    <PlanDrawer tab={tab} open={over === 'plans'} onClose={() => setOver(undefined)}>
      <TabHeaderPlan
        {...cups}
        leftText="切换教材"
        photoRoute="/photoarticle"
        transparent
        onPlans={() => setOver('plans')}
      >
        <PlanButton
          plan={plan}
          unitTitle={plan.units?.[shownUnit]?.title}
          onPress={() => {
            setOver('settings');
            setSheetUp(true);
          }}
        />
      </TabHeaderPlan>
      {lessons.rows.length > 0 ? (
        <FeedList
          key={lessons.feedId}
          feed={feed}
          {...lessons}
          renderRow={(row) => (
            <LessonRow row={row} tab={tab} plan={plan} onPractice={opener.tap} onLevel={stepLevel} />
          )}
        />
      ) : lessons.loading ? (
        <FeedPlaceholder />
      ) : (
        <RetryNotice onRetry={feed.reload} style={{ flex: 1 }} />
      )}
      <GoalLine {...today} />
      <PlanSheet
        show={over === 'settings'}
        plan={plan}
        shownUnit={Math.max(shownUnit, 0)}
        onClose={() => setOver(undefined)}
        onHidden={() => setSheetUp(false)}
        onUnit={(unit) => feed.jump({ unit, lesson: 0 })}
        onLevel={async (tbId, unit) => {
          const changed = await turnTo(tbId, unit);
          if (changed && !needsLevel(plan)) setLevelChanged(true);
          return changed;
        }}
      />
      <LevelSheet
        show={questions.asksLevel}
        plan={plan}
        onClose={opener.closeLevel}
        onLevel={(tbId) => void turnTo(tbId)}
      />
      <Dialog
        show={levelChanged && !sheetUp}
        setShow={setLevelChanged}
        title="成功更换新等级"
        content="你可以通过切换旧等级，找回个人学习记录"
        showCancel={false}
      />
      <Dialog
        show={questions.asksRestudy}
        setShow={opener.closeRestudy}
        title="重复学习"
        content="你知道吗？ 想记得东西，不要只学一次。今天学了，明天再练一下，再过几天再练一下。就像玩一个游戏，多玩几次，你就会玩得更好。"
        confirmText="删除, 重新学习"
        confirm={() => void opener.restudy()}
        cancelText="查看现有记录"
        cancel={opener.viewRecords}
      />
    </PlanDrawer>
  );
}
