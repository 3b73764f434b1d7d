import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { useStorePart } from '@/base/Store';
import type { useVisitView } from '@/practice/activity/useVisit';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import {
  createListening,
  ListenControl,
  ListenControls,
  ListenText,
  useListening,
  useShowZhSubtitle,
  ZhSubtitleSwitch,
} from '@/practice/listening';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { readRecording } from './track';

interface ListenPageProps {
  view: Pick<ReturnType<typeof useVisitView<undefined>>, 'visit' | 'content' | 'elements' | 'records'>;
  /** Goes on to the sentences. */
  onNext(): void;
}

/** A passage to hear as a whole, with the screen off too, before its sentences are read aloud. */
export function ListenPage({ view, onNext }: ListenPageProps) {
  const { visit, content = { content: '' }, elements, records } = view;
  const [listening] = useState(() => createListening(readRecording(content, elements)));
  useListening(listening, '听力跟读-听', visit.coordinates);
  useEffect(() => listening.play(), [listening]);
  // Who has read some of the sentences already has heard the passage, too. Without its sound the lesson still goes on.
  const isKnown = records.some(Boolean);
  const mayGoOn = useStorePart(listening, (view) => view.isHeard || view.isLost) || isKnown;
  const [showsText, showText] = useState(false);
  const [showsChinese, showChinese] = useShowZhSubtitle();
  return (
    <View style={styles.page}>
      <HeaderPlan
        title={visit.title}
        rightNode={showsText && <ZhSubtitleSwitch value={showsChinese} onValueChange={showChinese} />}
      />
      {showsText ? (
        <ListenText
          // The switch speaks for all sentences, also for those that were opened one by one.
          key={String(showsChinese)}
          listening={listening}
          title={content.title}
          sentences={elements}
          showsChinese={showsChinese}
        />
      ) : (
        <Cover title={content.title} />
      )}
      <ListenControls
        listening={listening}
        own={[
          <ListenControl
            key="text"
            icon="citiao"
            label="文本"
            aria-pressed={showsText}
            color={showsText ? Ink.tint : undefined}
            onPress={elements[0]?.content.length ? () => showText(!showsText) : undefined}
          />,
          <ListenControl
            key="next"
            icon="right"
            label="下一步"
            color={Ink.tint}
            onPress={mayGoOn ? onNext : undefined}
          />,
        ]}
      />
    </View>
  );
}

function Cover({ title }: { title?: string }) {
  const { width, height } = useWindowDimensions();
  const size = isTablet ? (width > height ? 0.4 * height : s(1.3 * 298)) : s(298);
  return (
    <View style={styles.cover}>
      <Picture
        path="assets/action/listen/action_listen.webp"
        style={[styles.picture, { width: size, maxHeight: size }]}
      />
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(24), padding: s(16) },
  picture: { aspectRatio: 1, flexShrink: 1, borderRadius: s(Radius.big) },
  title: { ...Type.heading, fontWeight: '600', color: Ink.strong, textAlign: 'center' },
});
