import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { isTablet } from '@/base/device';
import type { ActivityVisit, ShownElement } from '@/practice/activity/ActivityVisit';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { IconFont } from '@/ui/IconFont';
import { Footer } from '@/ui/page';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, ms, StyleSheet, s } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import type { WordDefinition } from '../definitions';
import { useKnownWords } from './useKnownWords';

interface SkipPageProps {
  visit: ActivityVisit<WordDefinition>;
  words: ShownElement<WordDefinition>[];
  /** The first word to study is on its way. */
  onChosen(): void;
}

/** Before a unit's words are studied for the first time, the pupil takes out the known ones. */
export function SkipPage({ visit, words, onChosen }: SkipPageProps) {
  const { wanted, isSaving, toggle, start, skipAll } = useKnownWords(visit, words, onChosen);
  const [isAsking, setAsking] = useState(false);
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
      <Footer hairline style={styles.footer}>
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
  return (
    <Pressable
      role="checkbox"
      aria-checked={isWanted}
      aria-label={word}
      onPress={onPress}
      style={({ pressed }) => [styles.row, isWanted && styles.wanted, pressed && styles.pressed]}
    >
      <Text style={styles.number}>{String(number).padStart(2, '0')}</Text>
      <Text numberOfLines={2} style={[styles.word, !isWanted && styles.knownWord]}>
        {word}
      </Text>
      <View style={[styles.mark, isWanted && styles.marked]}>
        {isWanted && <IconFont name="duihao" size={ms(14)} color="#fff" />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F7FAF9' },
  list: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: s(10),
    padding: s(16),
  },
  row: {
    width: isTablet ? '49%' : '100%',
    minHeight: s(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(14),
    paddingHorizontal: s(16),
    paddingVertical: s(8),
    borderRadius: s(14),
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: '#fff',
  },
  wanted: { borderColor: '#CDEFDD' },
  pressed: { opacity: 0.7 },
  number: { width: ms(24), fontSize: ms(14), color: '#A4ADA9', fontVariant: ['tabular-nums'] },
  word: { flex: 1, fontSize: ms(19), lineHeight: ms(26), fontWeight: '600', color: Colors.light.text },
  knownWord: { color: '#A4ADA9', fontWeight: '400' },
  mark: {
    width: ms(24),
    height: ms(24),
    borderRadius: ms(12),
    borderWidth: 1,
    borderColor: '#C9CFCC',
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { borderColor: Colors.light.tint, backgroundColor: Colors.light.tint },
  footer: { justifyContent: 'space-between' },
  count: { fontSize: ms(15), color: '#6B7672' },
  chosen: { color: Colors.light.tint, fontWeight: '600' },
  button: { flexGrow: 1, maxWidth: s(220) },
});
