import { ScrollView, View } from 'react-native';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Picture } from '@/ui/Picture';
import { Footer, FooterButton, GradientPage } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Colors, card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { RiloFace } from '../call/RiloFace';
import type { RolePlayStory } from './story';

interface StoryDescriptionProps {
  story: RolePlayStory;
  onStart(): void;
}

/** Where the call takes place, who is who, and what the pupil wants to reach. */
export function StoryDescription({ story, onStart }: StoryDescriptionProps) {
  const goals = Object.entries(story.Goals_zh ?? {});
  async function start() {
    if (await ensureAiConsent()) onStart();
  }
  return (
    <GradientPage>
      <HeaderPlan title="AI口语陪练" />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.scene}>
          <View style={styles.face}>
            <RiloFace mood="happy" />
          </View>
          <View style={styles.bubble}>
            <Text role="heading" style={styles.title}>
              场景描述：
            </Text>
            <Text style={styles.text}>{story.Scenario?.[0]?.ZH}</Text>
          </View>
        </View>
        <View style={styles.card}>
          <RoleRow label="Rilo的角色： " role={story['AI Role']} color={Colors.light.purple} />
          <RoleRow label="你的角色： " role={story['User Role']} color={Colors.light.tint} />
        </View>
        {goals.length > 0 && (
          <View style={styles.card}>
            <Text role="heading" style={styles.title}>
              交际目标：
            </Text>
            <Text style={styles.note}>你需要在5分钟内，达成以下沟通目标</Text>
            {goals.map(([key, text]) => (
              <View key={key} style={styles.row}>
                <Picture path="assets/action/role_playing/role_duihao.png" style={styles.tick} />
                <Text style={styles.text}>{text}</Text>
              </View>
            ))}
          </View>
        )}
      </ScrollView>
      <Footer>
        <FooterButton icon="phone-fill" onPress={() => void start()}>
          开始通话
        </FooterButton>
      </Footer>
    </GradientPage>
  );
}

const RoleRow = ({ label, role, color }: { label: string; role?: string; color: string }) => (
  <Text style={styles.text}>
    <Text style={[styles.label, { color }]}>{label}</Text>
    {role}
  </Text>
);

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: s(560),
    alignSelf: 'center',
    gap: s(16),
    paddingHorizontal: s(20),
    paddingTop: s(8),
    paddingBottom: s(24),
  },
  scene: { alignItems: 'center', gap: s(12) },
  face: {
    width: s(112),
    height: s(112),
    borderRadius: s(56),
    borderWidth: s(4),
    borderColor: Ink.onColor,
    overflow: 'hidden',
  },
  bubble: { ...card, alignSelf: 'stretch', gap: s(8), padding: s(20) },
  card: { ...card, gap: s(12), padding: s(20) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  label: { fontWeight: '600' },
  text: { ...Type.lead, flexShrink: 1, color: Ink.soft },
  note: { ...Type.note, color: Ink.muted },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  tick: { width: ms(22), height: ms(22) },
});
