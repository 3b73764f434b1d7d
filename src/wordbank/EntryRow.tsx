import type { ReactNode } from 'react';
import { View } from 'react-native';
import { router } from '@/base/router';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { entryBox } from './entryBox';
import type { LedgerWord } from './wordLists';

interface EntryRowProps {
  text: string;
  meaning?: string;
  /** Makes the whole row a button, or its texts where it has another one. */
  onPress?(): void;
  /** The row's other button. */
  children?: ReactNode;
}

/** A word or a sentence with its meaning. */
export function EntryRow({ text, meaning, onPress, children }: EntryRowProps) {
  const texts = (
    <>
      <Text style={styles.text}>{text}</Text>
      {!!meaning && <Text style={styles.meaning}>{meaning}</Text>}
    </>
  );
  if (onPress && !children) {
    return (
      <Tap label={text} details={[meaning]} onPress={onPress} style={styles.row}>
        <View style={styles.texts}>{texts}</View>
        <IconFont name="right" size={ms(14)} color={Ink.faint} />
      </Tap>
    );
  }
  return (
    <View style={styles.row}>
      {onPress ? (
        <Tap label={text} details={[meaning]} onPress={onPress} style={styles.texts}>
          {texts}
        </Tap>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
      {children}
    </View>
  );
}

/** Opens all about a word. */
export const openWord = ({ word, tbuId, tbcId, elementIdx }: LedgerWord) =>
  router.navigate('/dictionary', { word, tbuId, tbcId, elementIdx });

const styles = StyleSheet.create({
  row: entryBox,
  texts: { flex: 1, gap: s(4) },
  text: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  meaning: { ...Type.label, color: Ink.muted },
});
