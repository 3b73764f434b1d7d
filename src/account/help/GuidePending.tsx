import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';

interface GuidePendingProps {
  failed: boolean;
  onRetry(): void;
}

/** In place of the study guide until its list of articles is there. */
export const GuidePending = ({ failed, onRetry }: GuidePendingProps) => (
  <PlainPage title="学习指南">
    <Pending failed={failed} failure="加载失败，请稍后重试" onRetry={onRetry} />
  </PlainPage>
);
