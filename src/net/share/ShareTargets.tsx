import { Image, Pressable, Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import type { ShareScene } from '@/platform/wechat.types';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';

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
        <Pressable
          key={scene}
          role="button"
          disabled={disabled}
          onPress={() => onChoose(scene)}
          style={({ pressed }) => [styles.target, disabled && styles.disabled, pressed && styles.pressed]}
        >
          <Image aria-hidden source={{ uri: getFileUrl(icon) }} style={styles.icon} />
          <Text style={styles.text}>{text}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: s(48), paddingVertical: s(16) },
  target: { alignItems: 'center', gap: s(10), minWidth: s(88) },
  disabled: { opacity: 0.2 },
  pressed: { opacity: 0.7 },
  icon: { width: s(52), height: s(52) },
  text: { fontSize: ms(14), lineHeight: ms(20), color: hexAlpha(Colors.light.text, 0.8) },
});
