import { Text } from 'react-native';
import { SetupPage, type SetupPageProps } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { StepLine } from './StepLine';

interface GuidePageProps extends Omit<SetupPageProps, 'title' | 'after' | 'top'> {
  title: string;
  step: 1 | 2 | 3;
}

/** One of the first three steps of the guide. */
export function GuidePage({ title, step, children, footer }: GuidePageProps) {
  return (
    <SetupPage title="学习向导" after="为你量身推荐学习计划" top={<StepLine step={step} />} footer={footer}>
      <Text role="heading" style={setingStyles.guideTitle}>
        {title}
      </Text>
      {children}
    </SetupPage>
  );
}
