import { useState } from 'react';
import { View } from 'react-native';
import type { TextbookElement } from '@/base/records';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { TranslateTap } from '@/practice/frame/TranslateTap';
import { useErrorReport } from '@/practice/frame/useErrorReport';
import { PassageLineText } from '@/practice/passage';
import { IconTap } from '@/ui/IconTap';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { SentenceBlock } from './layout';

interface HeardSentenceProps extends SentenceBlock {
  visit: ActivityVisit;
  /** Whether it is heard now. */
  isMarked: boolean;
  /** Whether its Chinese can be shown. */
  isTranslated: boolean;
  onPress(): void;
}

/** A sentence of a text that is heard as a whole: a tap plays on from it. */
export function HeardSentence({
  visit,
  sentence,
  row,
  lines,
  isMarked,
  isTranslated,
  onPress,
}: HeardSentenceProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.sentence}>
      {lines.map((line, i) => (
        <View key={i} style={styles.line}>
          <View style={styles.text}>
            <PassageLineText isLarge line={line} isMarked={isMarked} onPress={onPress} />
          </View>
          {isTranslated && <TranslateTap isOpen={isOpen} of={line.text} onPress={() => setOpen(!isOpen)} />}
        </View>
      ))}
      {isOpen && <Chinese visit={visit} row={row} text={sentence.zh} />}
    </View>
  );
}

function Chinese({
  visit,
  row,
  text,
}: Pick<HeardSentenceProps, 'visit' | 'row'> & { text: TextbookElement['zh'] }) {
  const report = useErrorReport({ coordinates: visit.coordinates, elementIdx: row });
  return (
    <View style={styles.line}>
      <Text style={styles.chinese}>{text}</Text>
      <IconTap label="反馈内容错误" icon="feedback" size={16} color={Ink.muted} onPress={report.open} />
      {report.sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  sentence: { gap: s(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  text: { flex: 1 },
  chinese: { ...Type.lead, flex: 1, paddingLeft: s(20), color: Ink.muted },
});
