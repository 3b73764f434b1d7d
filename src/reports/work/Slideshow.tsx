import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { formatSeconds } from '@/base/time';
import type { ReportProps } from '@/practice/activity/props';
import { usePassagePlayer } from '@/practice/passage';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { ColoredSentence } from './ColoredSentence';
import { SlideFooter } from './SlideFooter';
import type { Work, WorkSentence } from './useWork';

const pictureOf = (sentence?: WorkSentence) => sentence?.element.hb_pic ?? '';
const secondsOf = ({ record }: WorkSentence) => Number(record?.subTime) || 0;
const total = (sentences: WorkSentence[]) =>
  sentences.reduce((sum, sentence) => sum + secondsOf(sentence), 0);

type SlideshowProps = Pick<ReportProps, 'myPractice' | 'onClose'> & { work: Work };

/** The pictures of a story, each with the sentence that the pupil has read to it. It begins by itself. */
export function Slideshow({ work, ...report }: SlideshowProps) {
  // Sentences that were passed over are left out.
  const slides = work.sentences.filter(({ record }) => record);
  const recordings = slides.map(({ record }) => ({ exampleAudio: record?.audio }));
  const { isPlaying, marked: at = 0, start, stop, position } = usePassagePlayer(recordings, 'slides');
  const [pausedAt, setPausedAt] = useState(0);
  useEffect(() => start(), [start]);
  const slide = slides[at] ?? work.sentences[0];

  function toggle() {
    setPausedAt(isPlaying ? position() : 0);
    if (isPlaying) stop();
    else start();
  }
  const whole = total(slides);
  const passed = total(slides.slice(0, at)) + pausedAt;
  return (
    <View style={styles.show}>
      {/* The picture stands on a ground of its own colours. */}
      <Picture path={pictureOf(slide)} contentFit="cover" blurRadius={24} style={styles.ground} />
      <Tap label={isPlaying ? '暂停' : '播放'} onPress={toggle} style={styles.touch}>
        <Picture path={pictureOf(slide)} style={StyleSheet.absoluteFill} />
        {!isPlaying && (
          <View style={styles.play}>
            <IconFont name="kaishi1" size={ms(40)} color={Ink.onColor} />
          </View>
        )}
      </Tap>
      <View style={styles.bottom}>
        {slide && <ColoredSentence {...slide} />}
        {/* Hidden it keeps its place, and the picture above its size. */}
        <View aria-hidden={isPlaying} style={isPlaying && styles.hidden}>
          <View style={styles.track}>
            <View
              style={[styles.passed, { width: `${whole ? Math.min(100, (100 * passed) / whole) : 0}%` }]}
            />
          </View>
          <Text style={styles.time}>{formatSeconds(Math.round(whole))}</Text>
        </View>
        <SlideFooter
          {...report}
          score={work.hasAnswers ? Math.round(work.own.score) : undefined}
          title={work.title}
          cover={pictureOf(work.sentences[0])}
          onStop={stop}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  show: { flex: 1, overflow: 'hidden' },
  // A browser's blur fades out at the edges: they lie outside.
  ground: { position: 'absolute', inset: -s(60), opacity: 0.6 },
  touch: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  play: {
    width: s(80),
    height: s(80),
    borderRadius: s(40),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexAlpha('#000000', 0.4),
  },
  bottom: { gap: s(12) },
  hidden: { opacity: 0 },
  track: { height: s(3), backgroundColor: hexAlpha(Ink.onColor, 0.3) },
  passed: { height: '100%', backgroundColor: Ink.tint },
  time: { ...Type.tiny, paddingTop: s(4), paddingRight: s(16), textAlign: 'right', color: Ink.onColor },
});
