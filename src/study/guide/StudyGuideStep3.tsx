import { useWindowDimensions, View } from 'react-native';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { FooterButton, SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { GuidePage } from './GuidePage';

const STAGES = ['简单回答（约1分钟）', '日常话题（约1分钟）', '观点表达（约1分钟）'];

/** Introduces the speaking evaluation. In the guide it can be skipped; the Mine tab opens this page too. */
export function StudyGuideStep3({ route }: PageProps) {
  const guided = readParams(route.params, { source: 'text' }).source === 'guide';
  const onTest = () => router.navigate('/aiEvaluation', { source: guided ? 'evaluation' : 'mine' });
  const startButton = <FooterButton onPress={onTest}>开始测评</FooterButton>;
  if (!guided) {
    return (
      <SetupPage title="口语测评" footer={startButton}>
        <Introduction name="口语测评" />
      </SetupPage>
    );
  }
  return (
    <GuidePage
      title="英语能力测评"
      step={3}
      footer={
        <>
          <FooterButton type="secondary" onPress={() => router.navigate('/studyGuide/4')}>
            跳过
          </FooterButton>
          {startButton}
        </>
      }
    >
      <Introduction name="英语能力评估" />
    </GuidePage>
  );
}

function Introduction({ name }: { name: string }) {
  const { height } = useWindowDimensions();
  // On a low screen the picture shrinks: nothing on this page should need scrolling.
  const pictureHeight = Math.max(Math.min(height - s(480), s(257.5)), s(120));
  return (
    <>
      <Text style={[setingStyles.guideDesc, styles.text]}>
        用英文回答AI老师的几个提问，来完成{name}。整个评测分为三个阶段，总时长约为3~5分钟。
      </Text>
      <View style={styles.stages}>
        {STAGES.map((stage) => (
          <View key={stage} style={styles.stage}>
            <View style={styles.tick}>
              <IconFont name="duihao" size={ms(12)} color={Ink.onColor} />
            </View>
            <Text style={styles.stageText}>{stage}</Text>
          </View>
        ))}
      </View>
      <Picture path="assets/guide/guide-test.jpg" style={[styles.picture, { height: pictureHeight }]} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: s(12) },
  stages: { gap: s(12), marginTop: s(20) },
  stage: { flexDirection: 'row', alignItems: 'center', gap: s(10) },
  tick: {
    width: s(20),
    height: s(20),
    borderRadius: s(10),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.light.tint,
  },
  stageText: { ...Type.body, color: Ink.strong },
  picture: { alignSelf: 'center', width: s(285.5), marginTop: s(28) },
});
