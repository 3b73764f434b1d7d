import { Footer } from '@/ui/page';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ground, Ink, StyleSheet, s } from '@/ui/theme';

interface ReportFootProps {
  actionText: string;
  onAction(): void;
  onShare(): void;
}

/** What a pupil can do with their own report. */
export const ReportFoot = ({ actionText, onAction, onShare }: ReportFootProps) => (
  <Footer style={styles.foot}>
    <Pill text={actionText} onPress={onAction} />
    <Pill text="分享报告" onPress={onShare} />
  </Footer>
);

const Pill = ({ text, onPress }: { text: string; onPress(): void }) => (
  <ThemedButton
    gradientBackground={[Ground.page]}
    textStyle={styles.text}
    style={styles.pill}
    onPress={onPress}
  >
    {text}
  </ThemedButton>
);

const styles = StyleSheet.create({
  foot: { backgroundColor: '#91D45B', boxShadow: '0 -2px 8px rgba(30, 90, 70, 0.12)' },
  pill: { flex: 1, height: s(44), borderRadius: s(22) },
  text: { color: Ink.strong, fontWeight: '600' },
});
