import { View } from 'react-native';
import { Avatar } from '@/net/student/Avatar';
import type { Practice } from '@/practice/Practice';
import { Fact } from '@/ui/Fact';
import { IconTap } from '@/ui/IconTap';
import { Text } from '@/ui/Text';
import { Colors, card, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { useAuthor } from '../useAuthor';

interface AuthorBarProps {
  practice: Practice;
  seconds: number;
  /** How many words the text has. */
  words: number;
  isPlaying: boolean;
  onToggle(): void;
}

/** Who has read the text, and the button to hear it. */
export function AuthorBar({ practice, seconds, words, isPlaying, onToggle }: AuthorBarProps) {
  const author = useAuthor(practice);
  return (
    <View style={styles.bar}>
      <Avatar student={author} size={s(48)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {author.name}
        </Text>
        <View style={styles.facts}>
          {seconds > 0 && <Fact icon="reload-time" text={spentTime(seconds)} />}
          <Fact icon="citiao" text={`${words}词`} />
        </View>
      </View>
      <IconTap
        label={isPlaying ? '暂停' : '播放'}
        icon={isPlaying ? 'pause' : 'kaishi1'}
        size={22}
        color={Ink.onColor}
        onPress={onToggle}
        style={styles.play}
      />
    </View>
  );
}

/** "1分钟", "1分钟1秒", "59秒". */
export function spentTime(seconds: number): string {
  const [minutes, rest] = [Math.floor(seconds / 60), Math.floor(seconds % 60)];
  return `${minutes ? `${minutes}分钟` : ''}${rest ? `${rest}秒` : ''}`;
}

const styles = StyleSheet.create({
  bar: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    padding: s(12),
    borderRadius: s(36),
  },
  texts: { flex: 1, gap: s(4) },
  name: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  facts: { flexDirection: 'row', gap: s(12) },
  play: {
    width: s(48),
    height: s(48),
    borderRadius: s(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.light.tint,
  },
});
