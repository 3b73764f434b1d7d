import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { useOnScreen } from '@/base/useOnScreen';
import { FooterWithBar } from '@/practice/frame/FooterWithBar';
import { useFreeStudyTimeReporter } from '@/practice/useFreeStudyTimeReporter';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { StyleSheet } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { type ChosenPhoneme, choosePhonemes } from './chosen';
import { loadPhonemes } from './guideFiles';
import { PhonemeButtons } from './PhonemeButtons';
import { PhonemeGuide } from './PhonemeGuide';
import { PhonemeTabs } from './PhonemeTabs';
import type { SaidPhoneme } from './said';
import { usePhoneme } from './usePhoneme';

/** Free practice of single phonemes, outside of any lesson. */
export function IpaSinglePage({ route }: PageProps) {
  const { title = '发音指导' } = readParams(route.params, { title: 'text' });
  const [firstTitle] = useState(title);
  const { curPhonemes } = (route.params ?? {}) as { curPhonemes?: unknown };
  useFreeStudyTimeReporter('ipaListen', useOnScreen(), '音标', { sourceTab: 'other' });
  const { answer: entries, failed, retry } = useLoaded(loadPhonemes);
  useEffect(() => {
    if (failed) toast.say('加载音标数据失败');
  }, [failed]);
  return (
    <PlainPage title={firstTitle} hairline={false}>
      {entries ? (
        <Phonemes key={JSON.stringify(curPhonemes)} chosen={choosePhonemes(entries, curPhonemes)} />
      ) : (
        <>
          <View style={styles.body}>
            <Pending failed={failed} onRetry={retry} />
          </View>
          <FooterWithBar onClickLeft={() => router.back()} hideButtonStyle={styles.gone}>
            <PhonemeButtons />
          </FooterWithBar>
        </>
      )}
    </PlainPage>
  );
}

function Phonemes({ chosen }: { chosen: ChosenPhoneme[] }) {
  const [selected, select] = useState(0);
  const [said, setSaid] = useState(chosen.map((one) => one.said));
  const shown = chosen[selected];
  return (
    <>
      {chosen.length > 1 && (
        <PhonemeTabs
          tabs={chosen.map(({ entry }, i) => ({ name: entry.name, score: said[i]?.score ?? -1 }))}
          selected={selected}
          onSelect={select}
        />
      )}
      {shown && (
        <OnePhoneme
          key={selected}
          {...shown}
          said={said[selected] ?? shown.said}
          onSaid={(now) => setSaid((before) => before.map((old, i) => (i === selected ? now : old)))}
          onPrevious={() => (selected > 0 ? select(selected - 1) : router.back())}
          onNext={selected + 1 < chosen.length ? () => select(selected + 1) : undefined}
        />
      )}
    </>
  );
}

interface OnePhonemeProps extends ChosenPhoneme {
  onSaid(said: SaidPhoneme): void;
  onPrevious(): void;
  onNext?(): void;
}

function OnePhoneme({ entry, said, onSaid, onPrevious, onNext }: OnePhonemeProps) {
  const phoneme = usePhoneme(entry, { practice: 'free', said, onSaid });
  return (
    <>
      <PhonemeGuide entry={entry} phoneme={phoneme} />
      <FooterWithBar
        bar={phoneme.bar}
        onClickLeft={onPrevious}
        showRight={!!onNext}
        onClickRight={onNext}
        hideButtonStyle={styles.gone}
      >
        <PhonemeButtons phoneme={phoneme} />
      </FooterWithBar>
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  gone: { opacity: 0, pointerEvents: 'none' },
});
