import { FlashList } from '@shopify/flash-list';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { AiReadSentenceCard } from '@/practice/sentence/AiReadSentenceCard';
import { useRowAtHand } from '@/ui/scrollToRow';
import { Tap } from '@/ui/Tap';
import { StyleSheet, s } from '@/ui/theme';
import { PassageMapPanel } from './PassageMapPanel';

interface SentenceListProps {
  sentences: TextbookElement[];
  passageMap?: string;
  /** The sentence at hand, which is explained and stays in sight. */
  current?: number;
  isPlaying: boolean;
  onPress(sentence: number): void;
}

/** A text to read: its map, and its sentences as cards. */
export function SentenceList({ sentences, passageMap, current, isPlaying, onPress }: SentenceListProps) {
  const list = useRowAtHand<TextbookElement>(current, 'middle');
  return (
    <FlashList
      ref={list}
      data={sentences}
      extraData={[current, isPlaying]}
      keyExtractor={(_, i) => String(i)}
      ListHeaderComponent={
        <PassageMapPanel map={passageMap} sentences={sentences.length} current={current} onOpen={onPress} />
      }
      renderItem={({ item, index }) => (
        <Tap label={elementText(item.content)} details={[item.zh]} onPress={() => onPress(index)}>
          <AiReadSentenceCard
            item={item}
            cur={index === current}
            state={index === current && isPlaying ? 'playing' : undefined}
            showZh
          />
        </Tap>
      )}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: s(16) } });
