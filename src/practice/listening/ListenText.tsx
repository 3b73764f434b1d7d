import { FlashList } from '@shopify/flash-list';
import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { useStorePart } from '@/base/Store';
import { TranslateTap } from '@/practice/frame/TranslateTap';
import { IconFont } from '@/ui/IconFont';
import { useVoiceInList } from '@/ui/inSight';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { Listening } from './Listening';

interface ListenTextProps {
  listening: Listening;
  title?: string;
  sentences: TextbookElement[];
  /** Whether the sentences open with their Chinese. */
  showsChinese: boolean;
}

/** The sentences of a passage. The one that is heard stands out, and stays in sight. */
export function ListenText({ listening, title, sentences, showsChinese }: ListenTextProps) {
  const { scroller, follow, hear } = useVoiceInList<TextbookElement>();
  const marked = useStorePart(listening, (view) => view.marked);
  const isPlaying = useStorePart(listening, (view) => view.isPlaying);
  useEffect(() => {
    if (isPlaying) follow();
  }, [isPlaying, follow]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a voice that begins again may do so out of sight
  useEffect(() => hear(marked), [hear, marked, isPlaying]);
  const [play] = useState(() => (index: number) => {
    follow();
    listening.clickPlay(index);
  });

  // The sentences whose Chinese is shown or hidden unlike the rest. Rows can't keep this: the list uses them again.
  const [turned, setTurned] = useState<ReadonlySet<number>>(new Set());
  const toggleZh = (index: number) =>
    setTurned((before) => {
      const now = new Set(before);
      if (!now.delete(index)) now.add(index);
      return now;
    });

  return (
    <FlashList
      {...scroller}
      data={sentences}
      extraData={turned}
      keyExtractor={(_, i) => String(i)}
      onLoad={() => hear(marked)}
      ListHeaderComponent={
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      }
      renderItem={({ item, index }) => (
        <SentenceRow
          listening={listening}
          sentence={item}
          index={index}
          isOpen={showsChinese !== turned.has(index)}
          play={play}
          toggleZh={toggleZh}
        />
      )}
      // The last sentences, too, come to the middle.
      contentContainerStyle={styles.content}
    />
  );
}

interface SentenceRowProps extends Pick<ListenTextProps, 'listening'> {
  sentence: TextbookElement;
  index: number;
  isOpen: boolean;
  play(index: number): void;
  toggleZh(index: number): void;
}

const SentenceRow = memo(function SentenceRow({
  listening,
  sentence: { content, role, zh },
  index,
  isOpen,
  play,
  toggleZh,
}: SentenceRowProps) {
  const isMarked = useStorePart(listening, (view) => view.marked === index);
  const text = elementText(content);
  return (
    <View style={styles.row}>
      <Tap
        label={text}
        details={[role]}
        aria-current={isMarked}
        onPress={() => play(index)}
        style={styles.tap}
      >
        <View style={styles.mark}>
          {isMarked ? <IconFont name="sound" size={ms(16)} color={Ink.tint} /> : <View style={styles.dot} />}
        </View>
        <Text style={[styles.text, isMarked && styles.marked]}>
          {!!role && <Text style={styles.role}>{role}: </Text>}
          {text}
        </Text>
      </Tap>
      {!!zh && <TranslateTap isOpen={isOpen} of={text} onPress={() => toggleZh(index)} />}
      {isOpen && !!zh && <Text style={styles.chinese}>{zh}</Text>}
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: s(16), paddingBottom: s(200) },
  title: { ...Type.title, ...column, fontWeight: '600', color: Ink.strong, paddingVertical: s(16) },
  row: {
    ...column,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    columnGap: s(8),
    paddingVertical: s(8),
  },
  tap: { flex: 1, flexDirection: 'row', gap: s(8) },
  mark: { width: ms(16), height: ms(26), alignItems: 'center', justifyContent: 'center' },
  dot: { width: s(6), height: s(6), borderRadius: s(3), backgroundColor: Ink.line },
  text: { ...Type.lead, flex: 1, lineHeight: ms(26), color: Ink.strong },
  marked: { color: Ink.tint },
  role: { fontWeight: '700' },
  chinese: { ...Type.body, width: '100%', paddingLeft: ms(16) + s(8), color: Ink.muted },
});
