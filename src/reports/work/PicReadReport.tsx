import { View } from 'react-native';
import type { ReportProps } from '@/practice/activity/props';
import { Pending } from '@/ui/Pending';
import { Header } from '@/ui/page';
import { Ink, StyleSheet } from '@/ui/theme';
import { leave } from '../leave';
import { Slideshow } from './Slideshow';
import { useWork } from './useWork';

/** The end of a lesson in which a picture story was read aloud. */
export function PicReadReport(props: ReportProps) {
  const work = useWork(props.myPractice);
  return (
    <View style={styles.page}>
      {work.isLoaded ? (
        <Slideshow {...props} work={work} />
      ) : (
        <Pending failed={work.failed} onRetry={work.retry} color={Ink.onColor} style={styles.middle} />
      )}
      <Header
        transparent
        hairline={false}
        showBackSolid
        onBackPress={() => leave(props)}
        style={styles.head}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  head: { position: 'absolute', top: 0, left: 0, right: 0 },
});
