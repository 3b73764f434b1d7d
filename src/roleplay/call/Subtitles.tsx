import { type ComponentRef, useRef } from 'react';
import { ScrollView } from 'react-native';
import { useStorePart } from '@/base/Store';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { VoiceCall } from './VoiceCall';

interface SubtitlesProps {
  call: Pick<VoiceCall, 'current' | 'subscribe'>;
  /** Where a new text is read from. */
  scrollsTo: 'top' | 'end';
}

/** What the pupil is saying, or what was said last. */
export function Subtitles({ call, scrollsTo }: SubtitlesProps) {
  const text = useStorePart(call, ({ callStatus, utterance, isUnheard, history }) => {
    // What Rilo has said gives way to the pupil.
    const isPast = callStatus === 'Listening...' && !isUnheard;
    return utterance || (isPast ? '' : (history.at(-1)?.content ?? ''));
  });
  const box = useRef<ComponentRef<typeof ScrollView>>(null);
  function scroll() {
    if (scrollsTo === 'end') box.current?.scrollToEnd({ animated: true });
    else box.current?.scrollTo({ y: 0, animated: false });
  }
  return (
    <ScrollView
      ref={box}
      onContentSizeChange={scroll}
      style={styles.box}
      contentContainerStyle={styles.content}
    >
      <Text style={styles.text}>{text}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    flexShrink: 0,
    width: '100%',
    height: s(92),
    borderRadius: s(16),
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: s(16), paddingVertical: s(12) },
  text: { ...Type.lead, textAlign: 'center', color: Ink.onColor },
});
