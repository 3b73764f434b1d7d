import { View } from 'react-native';
import { router } from '@/base/router';
import { CUSTOMER_SERVICE_URL } from '@/base/settings';
import { system } from '@/platform/system';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';

const LINKS = [
  { title: '家长管理 ', picture: 'manage', open: () => router.navigate('/account/weixin') },
  { title: '学习方法', picture: 'learn', open: () => router.navigate('/help') },
  {
    title: '口语评测',
    picture: 'aitest',
    open: () => router.navigate('/studyGuide/3', { source: 'mine' }),
  },
  { title: '联系客服', picture: 'contact', open: openContact },
];

async function openContact() {
  try {
    await system.openAddress(CUSTOMER_SERVICE_URL);
  } catch (error) {
    console.warn('open contact error', error);
    toast.say('无法打开客服链接', 1500);
  }
}

export const CardLink = () => (
  <View style={styles.card}>
    {LINKS.map(({ title, picture, open }, i) => (
      <Tap
        key={picture}
        label={title.trim()}
        onPress={() => void open()}
        style={[styles.row, i > 0 && styles.rule]}
      >
        <Picture path={`assets/mine/link-${picture}.png`} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
        <IconFont name="right" size={ms(14)} color={Ink.faint} />
      </Tap>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: { ...card, paddingHorizontal: s(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12), minHeight: s(52) },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Ink.line },
  icon: { width: ms(28), height: ms(28) },
  title: { ...Type.body, flex: 1, color: Ink.strong },
});
