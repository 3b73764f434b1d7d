import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { AiReadSentenceCard } from '@/practice/sentence/AiReadSentenceCard';
import { scrollToRow } from '@/ui/scrollToRow';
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

/** Milliseconds: the card at hand grows first, and the one before it shrinks. */
const SETTLED = 300;

/** A text to read: its map, and its sentences as cards. */
export function SentenceList({ sentences, passageMap, current, isPlaying, onPress }: SentenceListProps) {
  const list = useRef<FlashListRef<TextbookElement>>(null);
  useEffect(() => {
    const settling = setTimeout(() => scrollToRow(list.current, current, 'middle'), SETTLED);
    return () => clearTimeout(settling);
  }, [current]);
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
