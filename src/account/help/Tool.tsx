import { View } from 'react-native';
import { router } from '@/base/router';
import { CaptionTap } from '@/ui/CaptionTap';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Footer } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

interface ToolProps {
  showList: boolean;
  setShowList(show: boolean): void;
  onShare(): void;
}

/** Under an article: the way back to studying, the list of articles, and sharing. */
export const Tool = ({ showList, setShowList, onShare }: ToolProps) => (
  <Footer hairline>
    <Tap label="去学习" onPress={() => router.switchTab('/study')} style={styles.app}>
      <Picture path="assets/logo.png" style={styles.logo} />
      <View style={styles.names}>
        <Text style={styles.name}>穗岚书舟</Text>
        <View style={styles.chip}>
          <Text style={styles.go}>去学习</Text>
          <IconFont name="right" size={ms(10)} color={Ink.muted} />
        </View>
      </View>
    </Tap>
    <View style={styles.tools}>
      <CaptionTap
        label="目录"
        icon="foot-list"
        color={showList ? Ink.tint : Ink.strong}
        onPress={() => setShowList(!showList)}
      />
      <CaptionTap label="分享" icon="foot-share" color={Ink.strong} onPress={onShare} />
    </View>
  </Footer>
);

const styles = StyleSheet.create({
  app: { flexDirection: 'row', alignItems: 'center', gap: s(10) },
  logo: { width: s(40), height: s(40), borderRadius: s(20) },
  names: { alignItems: 'flex-start', gap: s(2) },
  name: { ...Type.label, fontWeight: '600', color: Ink.strong },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(2),
    paddingHorizontal: s(8),
    borderRadius: s(10),
    backgroundColor: Ground.quiet,
  },
  go: { ...Type.tiny, color: Ink.soft },
  tools: { flexDirection: 'row', marginLeft: 'auto', gap: s(24) },
});
