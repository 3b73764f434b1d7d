import { Dialog } from '@/ui/Dialog';
import { useAfterClosing } from '@/ui/useAfterClosing';
import { HALVES, type TodayState, type TodayWords } from './TodayWords';

/** The questions and notices that a press on one of today's buttons may lead to. */
export function TodayDialogs({ today, asks, half }: TodayState & { today: TodayWords }) {
  const { afterClosing, closing } = useAfterClosing();
  const word = HALVES[half]?.title;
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
      <Dialog
        {...closing}
        show={asks === 'restudy'}
        setShow={today.closeDialog}
        title={`重新${word}`}
        content="熟能生巧，多试几次吧！"
        cancelText="查看记录"
        cancel={later(today.viewRecords)}
        confirmText={`删除记录, 重新${word}`}
        confirm={later(today.reStartStudy)}
      />
    </>
  );
}
