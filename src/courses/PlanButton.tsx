import { router } from '@/base/router';
import { planRequests } from '@/study/plans';
import { Footer, FooterButton } from '@/ui/page';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { type CourseBook, startPlan } from './startPlan';

/** The bottom of a course's page: makes its book the pupil's plan. */
export function PlanButton(book: CourseBook) {
  const { busy, run } = useBusy();
  const start = () =>
    run(async (stillHere) => {
      const isStored = await startPlan(planRequests, book);
      if (!stillHere()) return;
      if (isStored) router.switchTab('/study');
      else toast.say('添加失败，请稍后重试');
    });
  return (
    <Footer hairline>
      <FooterButton loading={busy} onPress={() => void start()}>
        开始学习
      </FooterButton>
    </Footer>
  );
}
