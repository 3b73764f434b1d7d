import { GradeChoice } from '@/account/GradeChoice';
import { useGradeChoice } from '@/account/useGradeChoice';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { FooterButton } from '@/ui/page';
import { GuidePage } from './GuidePage';

/** The pupil's grade, saved together with the name. */
export function StudyGuideStep2({ route }: PageProps) {
  const { nickname } = readParams(route.params, { nickname: 'text' });
  const { grade, choose, saving, save } = useGradeChoice();
  const next = () => router.navigate('/studyGuide/3', { source: 'guide' });
  return (
    <GuidePage
      title="年级选择"
      step={2}
      footer={
        <FooterButton
          disabled={grade === undefined}
          loading={saving}
          // A link may open this page without a name; the pupil's own stays then.
          onPress={() => save(next, nickname ? { name: nickname } : undefined)}
        >
          下一步
        </FooterButton>
      }
    >
      <GradeChoice grade={grade} onChange={choose} />
    </GuidePage>
  );
}
