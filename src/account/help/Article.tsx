import { View } from 'react-native';
import { Fact } from '@/ui/Fact';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ground, hexAlpha, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { ArticleContent } from './article/ArticleContent';
import type { HelpArticleBlock } from './files';
import { countCharacters, readingTime } from './reading';

interface ArticleProps {
  title: string;
  author?: string;
  blocks: readonly HelpArticleBlock[];
  wordSpeed?: number;
  /** Absent at the first article. */
  onPrevious?(): void;
  /** Absent at the last one. */
  onNext?(): void;
}

/** An article under its title, with the ways to its neighbours. One without blocks shows nothing. */
export function Article({ title, author, blocks, wordSpeed, onPrevious, onNext }: ArticleProps) {
  if (!blocks.length) return null;
  const characters = countCharacters(blocks);
  const time = readingTime(characters, wordSpeed);
  return (
    <>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {!!author && <Text style={styles.author}>{`by ${author}`}</Text>}
      {characters > 0 && (
        <View style={styles.facts}>
          <Fact icon="citiao" text={`本文字数: ${characters}字`} />
          {time && <Fact icon="daojishi" text={`阅读时长: ${time}`} />}
        </View>
      )}
      <ArticleContent content={blocks} />
      <View style={styles.ways}>
        <ThemedButton type="outline" disabled={!onPrevious} onPress={onPrevious} style={styles.way}>
          上一篇
        </ThemedButton>
        <ThemedButton type="outline" disabled={!onNext} onPress={onNext} style={styles.way}>
          下一篇
        </ThemedButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { ...Type.display, lineHeight: ms(32), fontWeight: '700', color: Ink.strong },
  author: { ...Type.label, marginTop: s(4), color: hexAlpha(Ink.strong, 0.5) },
  facts: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginTop: s(16),
    paddingVertical: s(12),
    borderRadius: s(Radius.small),
    backgroundColor: Ground.quiet,
  },
  ways: { flexDirection: 'row', gap: s(16), marginTop: s(40) },
  way: { flex: 1, maxWidth: '50%' },
});
