import { Dialog } from '@/ui/Dialog';
import { useAfterClosing } from '@/ui/useAfterClosing';
import { RestudyDialog } from './RestudyDialog';
import { HALVES, type TodayState, type TodayWords } from './TodayWords';

/** The questions and notices that a press on one of today's buttons may lead to. */
export function TodayDialogs({ today, asks, half }: TodayState & { today: TodayWords }) {
  const { afterClosing, closing } = useAfterClosing();
  const later = (action: () => unknown) => () => afterClosing(today.whileHere(action));
  return (
    <>
      <Dialog
        show={asks === 'locked'}
        setShow={today.closeDialog}
        title="请先从学习开始"
        content="基于遗忘曲线，推荐复习内容"
        showCancel={false}
      />
      <Dialog
        show={asks === 'failed'}
        setShow={today.closeDialog}
        title="暂时无法打开学习内容"
        content="请稍后重试"
        showCancel={false}
      />
      <RestudyDialog
        {...closing}
        show={asks === 'restudy'}
        setShow={today.closeDialog}
        what={HALVES[half]?.title}
        cancel={later(today.viewRecords)}
        confirm={later(today.reStartStudy)}
      />
    </>
  );
}
