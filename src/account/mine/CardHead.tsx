import { Text, View } from 'react-native';
import { baseId } from '@/base/identity';
import { router } from '@/base/router';
import { API_BASE } from '@/base/settings';
import { TextTap } from '@/ui/TextTap';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Portrait } from '../Avatar';
import type { KnownStudent } from '../students';

/** Tells testers which back end they see. */
const ID = API_BASE.includes('-dev-') ? 'VID' : 'ID';

interface CardHeadProps {
  student: KnownStudent;
  avatarVersion: number;
}

/** Who is signed in, and the way into the settings. */
export const CardHead = ({ student, avatarVersion }: CardHeadProps) => (
  <View style={styles.head}>
    <Portrait path={student.avatar} version={avatarVersion} size={ms(60)} style={styles.avatar} />
    <View style={styles.names}>
      <Text numberOfLines={1} style={styles.name}>
        {student.name || '未登录'}
      </Text>
      <Text style={styles.id}>{`${ID}: ${baseId(student.usId)}`}</Text>
    </View>
    <TextTap label="设置" color={Ink.soft} onPress={() => router.navigate('/account')} />
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: s(14), paddingHorizontal: s(4) },
  avatar: { borderWidth: 2, borderColor: Ground.page },
  names: { flex: 1, gap: s(4) },
  name: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  id: { ...Type.note, color: Ink.muted },
});
