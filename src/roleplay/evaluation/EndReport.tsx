import { ScrollView, View } from 'react-native';
import { router } from '@/base/router';
import { system } from '@/platform/system';
import { Footer, FooterButton } from '@/ui/page';
import { RadarChart } from '@/ui/RadarChart';
import { DividingGradLine, ScoreHead } from '@/ui/report/ScoreHead';
import { Text } from '@/ui/Text';
import { card, column, Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { EvaluationSyncNotice } from './EvaluationSyncNotice';
import { DESCRIPTORS, readRating } from './levels';
import type { SkillRating } from './SkillRating';

const AXES = ['综合得分', '词汇使用', '语法正确', '流利连贯', '互动交流'];
const TITLES = ['词汇使用', '语法准确', '流利连贯', '交流互动'];

interface EndReportProps {
  data: SkillRating;
  /** "evaluation": the guide for new pupils goes on after it. */
  source: string;
  onRestudy(): void;
  /** The account holds a newer rating than this one. */
  onOutdated(): unknown;
}

/** The end of an evaluation: the pupil's level, and what the teacher advises. */
export function EndReport({ data, source, onRestudy, onOutdated }: EndReportProps) {
  const { rating, level, overall, scores, skills } = readRating(data);
  const askAgain = () =>
    system.alert('重新开始评测', '将删除现有成绩并重新评测', [
      { text: '取消', style: 'cancel' },
      { text: '确定', onPress: onRestudy },
    ]);
  return (
    <View style={styles.page}>
      <ScrollView>
        <ScoreHead title="英语能力评测" label="等级" result={rating} />
        <EvaluationSyncNotice onOutdated={onOutdated} />
        <View style={styles.column}>
          {level && (
            <View style={styles.card}>
              <Text role="heading" style={styles.title}>
                综合评定：{rating}（{level.name}）
              </Text>
              {DESCRIPTORS.map((name, at) => (
                <Point key={name} head={`${name}：`} text={level.texts[at]} />
              ))}
            </View>
          )}
          <DividingGradLine text="详细评价" />
          <View style={styles.card}>
            <Text role="heading" style={styles.title}>
              评分
            </Text>
            <View style={styles.chart}>
              <RadarChart chartSize={s(250)} labels={AXES} data={[overall, ...scores]} />
            </View>
          </View>
          <View style={styles.card}>
            {skills.map(({ feedback, suggestion }, at) => (
              <View key={TITLES[at]} style={styles.skill}>
                <Text role="heading" style={styles.title}>
                  {TITLES[at]}
                </Text>
                <Point text={feedback} />
                <Point head="学习建议： " text={suggestion} />
              </View>
            ))}
          </View>
          <Text style={styles.note}>内容由AI生成，仅供参考</Text>
        </View>
      </ScrollView>
      <Footer hairline>
        <FooterButton type="secondary" onPress={askAgain}>
          重新评测
        </FooterButton>
        {source === 'evaluation' ? (
          <FooterButton onPress={() => router.navigate('/studyGuide/4')} style={styles.wide}>
            生成学习计划
          </FooterButton>
        ) : (
          <FooterButton onPress={() => router.switchTab('/discover')} style={styles.wide}>
            完成评测
          </FooterButton>
        )}
      </Footer>
    </View>
  );
}

const Point = ({ head, text }: { head?: string; text?: string }) => (
  <View style={styles.point}>
    <View style={styles.bullet} />
    <Text style={styles.text}>
      {head && <Text style={styles.head}>{head}</Text>}
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  column: { ...column, gap: s(16), paddingHorizontal: s(20), paddingVertical: s(20) },
  card: { ...card, gap: s(12), padding: s(16) },
  chart: { height: s(250), justifyContent: 'center' },
  skill: { gap: s(8) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  point: { flexDirection: 'row', gap: s(8) },
  bullet: {
    width: s(6),
    height: s(6),
    marginTop: (Type.body.lineHeight - s(6)) / 2,
    borderRadius: s(3),
    backgroundColor: Ink.tint,
  },
  text: { ...Type.body, flex: 1, color: Ink.soft },
  head: { fontWeight: '600', color: Ink.strong },
  note: { ...Type.note, textAlign: 'center', color: Ink.muted },
  wide: { flex: 1.5 },
});
