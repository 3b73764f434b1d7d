import { ScrollView, View } from 'react-native';
import { ChatText } from '@/practice/frame/ChatLine';
import { exampleOf, formsOf, type WordDefinition, wordMeaning } from '@/practice/word/definitions';
import { withoutMarks } from '@/practice/word/MarkedText';
import { FormsRow } from '@/practice/word/WordFacts';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { DashedLine, Face, faces } from './Face';

const HINTS = [
  '1. 观察词性: 组合其他单词',
  '2. 搭配动词: 注意动词变化',
  '3. 四种句型: 肯定/否定/一般疑问/特殊疑问',
  '4. 补充信息: 形容词/副词/方式/地点/时间',
];

interface MakeCardBackProps {
  definition: WordDefinition;
  isTurned: boolean;
  playing?: string;
  onPlayWord(): void;
  onPlaySentence(): void;
}

/** What helps to make a sentence: how to go about it, and an example. */
export function MakeCardBack({ definition, isTurned, playing, ...sounds }: MakeCardBackProps) {
  const { en, zh } = exampleOf(definition);
  const { forms } = formsOf(definition);
  const hints = HINTS.map((hint) => (
    <Text key={hint} style={styles.hint}>
      {hint}
    </Text>
  ));
  const iconOf = (name: string) => (playing === name ? 'zhengzaibofang' : 'sound');
  const word = (
    <>
      <ChatText
        text={definition.word}
        icon={iconOf('word')}
        textStyle={styles.word}
        onPress={sounds.onPlayWord}
      />
      <Text style={styles.note}>{wordMeaning(definition)}</Text>
      {!!en && (
        <ChatText
          text={withoutMarks(en)}
          icon={iconOf('sentence')}
          textStyle={styles.example}
          onPress={sounds.onPlaySentence}
        />
      )}
      <Text style={styles.note}>{withoutMarks(zh)}</Text>
      <FormsRow forms={forms} />
    </>
  );
  return (
    <Face colors={faces.purple}>
      {isTurned ? (
        <View style={styles.columns}>
          <ScrollView style={styles.left} contentContainerStyle={styles.column}>
            {hints}
          </ScrollView>
          <ScrollView style={styles.right} contentContainerStyle={styles.column}>
            {word}
          </ScrollView>
        </View>
      ) : (
        <ScrollView nestedScrollEnabled contentContainerStyle={styles.whole}>
          {hints}
          <DashedLine color="#8D85F1" />
          {word}
        </ScrollView>
      )}
    </Face>
  );
}

const styles = StyleSheet.create({
  whole: { gap: s(12), padding: s(20) },
  columns: { flex: 1, flexDirection: 'row' },
  column: { flexGrow: 1, justifyContent: 'center', gap: s(12), padding: s(20) },
  left: { flex: 40, borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: faces.purple.border },
  right: { flex: 60 },
  hint: { ...Type.body, color: Ink.soft },
  word: { ...Type.heading, fontWeight: '700', color: Ink.tint },
  example: { color: Ink.tint },
  note: { ...Type.body, color: Ink.soft },
});
