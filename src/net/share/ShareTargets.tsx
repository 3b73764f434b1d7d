import { View } from 'react-native';
import type { ShareScene } from '@/platform/wechat.types';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

const TARGETS: { scene: ShareScene; text: string; icon: string }[] = [
  { scene: 0, text: '转发给朋友', icon: '/assets/share-py.png' },
  { scene: 1, text: '分享到朋友圈', icon: '/assets/share-quan.png' },
];

interface ShareTargetsProps {
  disabled: boolean;
  onChoose(scene: ShareScene): void;
}

export function ShareTargets({ disabled, onChoose }: ShareTargetsProps) {
  return (
    <View style={styles.row}>
      {TARGETS.map(({ scene, text, icon }) => (
        <Tap
          key={scene}
          label={text}
          disabled={disabled}
          onPress={() => onChoose(scene)}
          style={[styles.target, disabled && styles.disabled]}
        >
          <Picture path={icon} style={styles.icon} />
          <Text style={styles.text}>{text}</Text>
        </Tap>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: s(48), paddingVertical: s(16) },
  target: { alignItems: 'center', gap: s(10), minWidth: s(88) },
  disabled: { opacity: 0.2 },
  icon: { width: s(52), height: s(52) },
  text: { ...Type.label, color: Ink.strong },
});
