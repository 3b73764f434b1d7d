import { useState } from 'react';
import { View } from 'react-native';
import type { KeyPhrase } from '@/base/records';
import type { ElementProps } from '@/practice/activity/EachElement';
import { useVisitView } from '@/practice/activity/useVisit';
import { useErrorReport } from '@/practice/frame/useErrorReport';
import { linearGradient } from '@/ui/gradient';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Header } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Explanation } from '../Explanation';
import { Controls } from './Controls';
import { EndMask } from './EndMask';
import { SentencePanel } from './SentencePanel';
import { usePictureSentence } from './usePictureSentence';

/** A sentence over its picture. */
export function PicReadPage(props: ElementProps) {
  const { visit, element } = props;
  const [phrase, setPhrase] = useState<KeyPhrase>();
  const report = useErrorReport(visit);
  const isCovered = !!phrase || report.isOpen;
  const reading = usePictureSentence(props, isCovered);
  const { attempt, isHeard, toggle, isEnding } = reading;
  const { phase, willRepeat } = attempt;
  const { index, shown } = useVisitView(visit);
  const isResting = !isHeard && (phase === 'idle' || (phase === 'failed' && !willRepeat));

  return (
    <View style={styles.page}>
      <Tap
        label={isHeard ? '暂停' : '播放示范'}
        disabled={!isResting && !isHeard}
        onPress={toggle}
        style={styles.picture}
      >
        <Picture path={element.pic_url} contentFit="cover" style={styles.fill} />
        {isResting && !isCovered && (
          <View style={styles.play}>
            <IconFont name="kaishi1" size={ms(44)} color={hexAlpha('#ffffff', 0.8)} />
          </View>
        )}
      </Tap>
      <Header transparent hairline={false} showBackSolid />
      <View style={styles.bottom}>
        <SentencePanel {...props} reading={reading} onPhrase={setPhrase} onReport={report.open} />
        <View style={styles.bar}>
          {isResting && (
            <>
              <View style={styles.track}>
                <View style={[styles.done, { width: `${(100 * index) / shown.length}%` }]} />
              </View>
              <Text style={styles.place}>
                {index} / {shown.length}
              </Text>
            </>
          )}
          <Controls reading={reading} />
        </View>
      </View>
      {phrase && (
        <Explanation title={phrase.phrase} text={phrase.explanation} onClose={() => setPhrase(undefined)} />
      )}
      {report.sheet}
      {isEnding && <EndMask text="正在生成我的作品" />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: '#000' },
  fill: { width: '100%', height: '100%' },
  picture: { ...StyleSheet.absoluteFill },
  play: {
    position: 'absolute',
    top: '32%',
    alignSelf: 'center',
    width: ms(88),
    height: ms(88),
    borderRadius: ms(44),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: hexAlpha('#000000', 0.3),
  },
  bottom: {
    flexShrink: 1,
    paddingTop: s(40),
    backgroundImage: linearGradient([hexAlpha('#000000', 0), hexAlpha('#000000', 0.6)], 'bottom'),
  },
  bar: { paddingHorizontal: s(20), paddingTop: s(12) },
  track: { height: 2, borderRadius: 1, backgroundColor: hexAlpha('#ffffff', 0.3) },
  done: { height: 2, borderRadius: 1, backgroundColor: Ink.tint },
  place: { ...Type.note, alignSelf: 'flex-end', paddingTop: s(4), color: hexAlpha('#ffffff', 0.8) },
});
