import { useState } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { baseId } from '@/base/identity';
import { router } from '@/base/router';
import { sysStudentModel } from '@/net/models';
import { GradientPageScroll } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { storedStudent } from './students';
import { useStudentAtFocus } from './useStudentAtFocus';

/** The pupil's own page: so far who is signed in, and the way into the settings. */
export function MinePage() {
  const [student, setStudent] = useState(storedStudent);
  useStudentAtFocus((loaded) => {
    void sysStudentModel.setData(loaded);
    setStudent(loaded);
  });
  return (
    <GradientPageScroll title="我的" titleTransparent>
      <View style={styles.head}>
        <View style={styles.avatar}>
          {!!student.avatar && (
            <Image aria-hidden source={{ uri: getFileUrl(student.avatar) }} style={styles.picture} />
          )}
        </View>
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {student.name || '未登录'}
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
  avatar: {
    width: ms(60),
    height: ms(60),
    borderRadius: ms(30),
    borderWidth: 2,
    borderColor: '#fff',
    overflow: 'hidden',
    backgroundColor: '#e3ebe8',
  },
  picture: { width: '100%', height: '100%' },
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
