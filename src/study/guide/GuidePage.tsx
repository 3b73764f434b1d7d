import type { ReactNode } from 'react';
import { Header, SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { StepLine } from './StepLine';

interface GuidePageProps {
  title: string;
  step: 1 | 2 | 3;
  children: ReactNode;
  /** The page's buttons. */
  footer: ReactNode;
}

/** One of the first three steps of the guide. */
export function GuidePage({ title, step, children, footer }: GuidePageProps) {
  const header = (
    <>
      <GuideHeader />
      <StepLine step={step} />
    </>
  );
  return (
    <SetupPage header={header} footer={footer}>
      <Text role="heading" style={setingStyles.guideTitle}>
        {title}
      </Text>
      {children}
    </SetupPage>
  );
}

const GuideHeader = () => <Header title="学习向导" after="为你量身推荐学习计划" hairline={false} />;
