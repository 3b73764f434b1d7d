import { GradientPageScroll } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
import { Books } from './Books';
import { News } from './News';
import { Recommend } from './Recommend';
import { useDiscovery } from './useDiscovery';

/** The first page after the start. */
export function DiscoverPage() {
  const { news, reload, ...suggestions } = useDiscovery();
  return (
    <GradientPageScroll title="穗岚书舟·AI陪练" contentContainerStyle={styles.content}>
      <News data={news} />
      <Recommend />
      <Books {...suggestions} onRetry={reload} />
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({ content: { gap: s(20), paddingTop: s(8) } });
