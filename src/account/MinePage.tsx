import { Pressable, Text, View } from 'react-native';
import { baseId, baseName } from '@/base/identity';
import { router } from '@/base/router';
import { GradientPageScroll } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { Avatar } from './Avatar';
import { useStudent } from './useStudent';

/** The pupil's own page: so far who is signed in, and the way into the settings. */
export function MinePage() {
  const { student } = useStudent();
  return (
    <GradientPageScroll title="我的" titleTransparent>
      <View style={styles.head}>
        <Avatar student={student} size={ms(60)} style={styles.avatar} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {baseName(student.name ?? '', student.usId) || '未登录'}
          </Text>
          <Text style={styles.id}>{`ID: ${baseId(student.usId)}`}</Text>
        </View>
        <Pressable role="button" hitSlop={s(12)} onPress={() => router.navigate('/account')}>
          <Text style={styles.settings}>设置</Text>
        </Pressable>
      </View>
      <Text style={styles.soon}>更多内容暂未开放</Text>
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: s(14), paddingVertical: s(16) },
  avatar: { borderWidth: 2, borderColor: '#fff' },
  names: { flex: 1, gap: s(4) },
  name: { fontSize: ms(20), lineHeight: ms(28), fontWeight: '600', color: Colors.light.text },
  id: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.5) },
  settings: { fontSize: ms(15), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.7) },
  soon: {
    marginTop: s(160),
    textAlign: 'center',
    fontSize: ms(15),
    lineHeight: ms(22),
    color: hexAlpha(Colors.light.text, 0.4),
  },
});
