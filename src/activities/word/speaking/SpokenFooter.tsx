import { useState } from 'react';
import { Platform, View } from 'react-native';
import { MessageBox } from '@/practice/frame/MessageBox';
import { MyButton } from '@/practice/frame/MyButton';
import { PracticeFooter } from '@/practice/frame/PracticeFooter';
import { Recording } from '@/speech/Recording';
import { StyleSheet } from '@/ui/theme';
import type { Spoken } from './useSpokenWord';

interface SpokenFooterProps {
  spoken: Spoken;
  /** Whether there is a model, ready to be heard. */
  canHear: boolean;
  onPrevious(): void;
  onNext(): void;
}

/** Hear the model, say it, hear yourself; while the microphone is open, the recording bar. */
export function SpokenFooter({ spoken, canHear, onPrevious, onNext }: SpokenFooterProps) {
  const [isTooEarly, setTooEarly] = useState(false);
  const { grade, playing, recording, bar } = spoken;
  return (
    <>
      <View aria-hidden={bar.show} style={bar.show && styles.covered}>
        <PracticeFooter
          fullWidth
          onClickLeft={onPrevious}
          showRight={!!grade?.score}
          onClickRight={onNext}
          onClickHideRight={() => setTooEarly(true)}
        >
          <MyButton
            name={playing === 'model' ? 'pause' : 'kaishi1'}
            disable={!canHear}
            onClick={spoken.toggleModel}
          />
          <MyButton
            size="big"
            name="audio-fill"
            remark="AI评测"
            disable={playing === 'model' || playing === 'own'}
            onClick={spoken.say}
          />
          <MyButton
            name="saying"
            className={playing === 'own' ? 'saying-playAudio' : ''}
            disable={!recording}
            onClick={spoken.playOwn}
          />
        </PracticeFooter>
      </View>
      <Recording {...bar} />
      <MessageBox
        show={isTooEarly}
        title="请先录音"
        content="语音成功识别后，可切换下一个"
        confirm={() => setTooEarly(false)}
      />
    </>
  );
}

// Keeps its room. On the folding phone the main button is higher than the bar.
const styles = StyleSheet.create({
  covered: {
    opacity: 0,
    // A browser's keyboard finds what can't be seen.
    ...Platform.select<object>({ web: { visibility: 'hidden' } }),
  },
});
