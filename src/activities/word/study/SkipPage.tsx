import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { ActivityVisit, ShownElement } from '@/practice/activity/ActivityVisit';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import type { WordDefinition } from '@/practice/word/definitions';
import { fetchSound } from '@/practice/word/useSoundAhead';
import { IconFont } from '@/ui/IconFont';
import { Footer } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, Ground, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { useRoomForTwo } from '@/ui/useRoomForTwo';
import { useKnownWords } from './useKnownWords';

interface SkipPageProps {
  visit: ActivityVisit<WordDefinition>;
  words: ShownElement<WordDefinition>[];
  /** Called when the pupil has chosen and the first word is on its way. */
  onChosen(): void;
}

/** Before a unit's words are studied for the first time, the pupil takes out the known ones. */
export function SkipPage({ visit, words, onChosen }: SkipPageProps) {
  const { wanted, isSaving, toggle, start, skipAll } = useKnownWords(visit, words, onChosen);
  const [isAsking, setAsking] = useState(false);
  const first = wanted[0]?.definition;
  useEffect(() => fetchSound(first), [first]);
  return (
    <View style={styles.page}>
      <HeaderPlan title="单词" headerLeft="请先选择不熟悉的单词进行学习" />
      <ScrollView contentContainerStyle={styles.list}>
        {words.map((word, i) => (
          <WordRow
            key={word.elementIdx}
            number={i + 1}
            word={word.definition.word}
            isWanted={wanted.includes(word)}
            onPress={() => toggle(word)}
          />
        ))}
      </ScrollView>
      <Footer hairline>
        <Text style={styles.count}>
          已选择 <Text style={styles.chosen}>{wanted.length}</Text>/{words.length}
        </Text>
        <ThemedButton
          size="large"
          loading={isSaving}
          onPress={() => (wanted.length > 0 ? void start() : setAsking(true))}
          style={styles.button}
        >
          {`${wanted.length > 0 ? '开始' : '跳过'}单词学习`}
        </ThemedButton>
      </Footer>
      <UnionModal
        type="center"
        showClose
        visible={isAsking}
        title="单词全认识？"
        content="你将跳过所有的单词学习"
        confirmText="确认"
        onOverlayClose={false}
        onClose={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          void skipAll();
        }}
      />
    </View>
  );
}

interface WordRowProps {
  number: number;
  word: string;
  isWanted: boolean;
  onPress(): void;
}

function WordRow({ number, word, isWanted, onPress }: WordRowProps) {
  const hasRoomForTwo = useRoomForTwo();
  return (
    <Tap
      role="checkbox"
      aria-checked={isWanted}
      label={word}
      onPress={onPress}
      style={[styles.row, hasRoomForTwo && styles.half, isWanted && styles.wanted]}
    >
      <Text style={styles.number}>{String(number).padStart(2, '0')}</Text>
      <Text numberOfLines={2} style={[styles.word, !isWanted && styles.knownWord]}>
        {word}
      </Text>
      <View style={[styles.mark, isWanted && styles.marked]}>
        {isWanted && <IconFont name="duihao" size={ms(14)} color={Ink.onColor} />}
      </View>
    </Tap>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.backdrop },
  list: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: s(10),
    padding: s(16),
  },
  row: {
    ...smallCard,
    width: '100%',
    minHeight: s(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(14),
    paddingHorizontal: s(16),
    paddingVertical: s(8),
    borderWidth: 1,
    borderColor: 'transparent',
  },
  half: { width: '49%' },
  wanted: { borderColor: '#CDEFDD' },
  number: { ...Type.label, width: ms(24), color: Ink.muted, fontVariant: ['tabular-nums'] },
  word: { ...Type.heading, flex: 1, fontWeight: '600', color: Ink.strong },
  knownWord: { color: Ink.faint, fontWeight: '400' },
  mark: {
    width: ms(24),
    height: ms(24),
    borderRadius: ms(12),
    borderWidth: 1,
    borderColor: Ink.faint,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { borderColor: Colors.light.tint, backgroundColor: Colors.light.tint },
  count: { ...Type.body, color: Ink.soft },
  chosen: { color: Ink.tint, fontWeight: '600' },
  button: { flexGrow: 1, marginLeft: 'auto', maxWidth: s(220) },
});
