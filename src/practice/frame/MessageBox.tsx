import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, ms, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';

export interface MessageBoxProps {
  show: boolean;
  /** The button and the system's back; the caller hides the box. */
  confirm(): void;
  title?: string;
  content: string;
}

/** A notice with one button, such as what to do before going on. */
export function MessageBox({ show, confirm, title, content }: MessageBoxProps) {
  return (
    <UnionModal
      visible={show}
      type="center"
      title={title || content}
      header={null}
      footer={null}
      onClose={confirm}
      onOverlayClose={false}
      wrapStyle={styles.card}
    >
      <View style={styles.body}>
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        <Text style={styles.content}>{content}</Text>
        <ThemedButton onPress={confirm} gradientBackground={[Colors.light.tint]} style={styles.button}>
          确定
        </ThemedButton>
      </View>
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  card: { width: '80%', maxWidth: s(600) },
  body: { alignItems: 'center', padding: s(20), gap: s(12) },
  title: { ...Type.heading, fontWeight: '600', color: '#000', textAlign: 'center' },
  content: { ...Type.body, minHeight: s(40), lineHeight: ms(22.5), color: '#000', textAlign: 'center' },
  button: { width: '50%', maxWidth: s(300), height: s(40) },
});
