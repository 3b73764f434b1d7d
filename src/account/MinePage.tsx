import { Text, View } from 'react-native';
import { baseId, baseName } from '@/base/identity';
import { router } from '@/base/router';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { GradientPageScroll } from '@/ui/page';
import { TextTap } from '@/ui/TextTap';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Portrait } from './Avatar';
import { useStudent } from './useStudent';

/** The pupil's own page: so far who is signed in, and the way into the settings. */
export function MinePage() {
  const { student } = useStudent();
  return (
    <GradientPageScroll title="我的" titleTransparent>
      <View style={styles.head}>
        <Portrait path={student.avatar} size={ms(60)} style={styles.avatar} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {baseName(student.name ?? '', student.usId) || '未登录'}
          </Text>
          <Text style={styles.id}>{`ID: ${baseId(student.usId)}`}</Text>
        </View>
        <TextTap label="设置" color={Ink.soft} onPress={() => router.navigate('/account')} />
      </View>
      <EmptyNotice text="更多内容暂未开放" style={styles.soon} />
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: s(14), paddingVertical: s(16) },
  avatar: { borderWidth: 2, borderColor: Ground.page },
  names: { flex: 1, gap: s(4) },
  name: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  id: { ...Type.note, color: Ink.muted },
  soon: { marginTop: s(80) },
});
