import { useState } from 'react';
import { View } from 'react-native';
import { useLargeText } from '@/practice/frame/useLargeText';
import { isReadyFlag, picturePath, pronunciationOf, type WordDefinition } from '@/practice/word/definitions';
import { WordSound } from '@/practice/word/WordSound';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s } from '@/ui/theme';

interface WordFaceProps {
  definition: WordDefinition;
  isTurned: boolean;
  isPlaying: boolean;
  onPlay(): void;
}

/** The word to make a sentence with. */
export function WordFace({ definition, isTurned, isPlaying, onPlay }: WordFaceProps) {
  const large = useLargeText();
  const { word, base } = definition;
  const { us, audio } = pronunciationOf(definition);
  const [isMissing, setMissing] = useState(false);
  const path = isReadyFlag(base, 'picReady') && !isMissing && picturePath(base?.pic, 1);
  return (
    <View style={[styles.face, isTurned && styles.columns]}>
      {!!path && (
        <Picture
          path={path}
          contentFit="cover"
          onError={() => setMissing(true)}
          style={isTurned ? styles.left : styles.top}
        />
      )}
      <View style={styles.word}>
        <Text role="heading" numberOfLines={2} style={[styles.text, large(36, word)]}>
          {word}
        </Text>
        <WordSound phonetics={us} isPlaying={isPlaying} canHear={!!audio} onPress={onPlay} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  face: { flex: 1, overflow: 'hidden', borderRadius: s(Radius.default), backgroundColor: Ground.page },
  columns: { flexDirection: 'row' },
  top: { width: '100%', aspectRatio: 100 / 67 },
  left: { width: '55%', height: '100%' },
  word: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(12), padding: s(16) },
  text: { fontWeight: 'bold', textAlign: 'center', color: Ink.strong },
});
