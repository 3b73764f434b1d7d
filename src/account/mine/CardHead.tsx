import type { ReactNode } from 'react';
import { View } from 'react-native';
import { baseId } from '@/base/identity';
import { API_BASE } from '@/base/settings';
import { Portrait } from '@/net/student/Avatar';
import type { KnownStudent } from '@/net/student/students';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';

/** Tells testers which back end they see. */
const ID = API_BASE.includes('-dev-') ? 'VID' : 'ID';

interface CardHeadProps {
  studentData: KnownStudent;
  avatarVersion: number;
  /** At the end of the row. */
  right?: ReactNode;
}

/** Who is signed in. */
export const CardHead = ({ studentData, avatarVersion, right }: CardHeadProps) => (
  <View style={styles.head}>
    <Portrait path={studentData.avatar} version={avatarVersion} size={ms(60)} style={styles.avatar} />
    <View style={styles.names}>
      <Text numberOfLines={1} style={styles.name}>
        {studentData.name || '未登录'}
      </Text>
      <Text style={styles.id}>{`${ID}: ${baseId(studentData.usId)}`}</Text>
    </View>
    {right}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: s(14), paddingHorizontal: s(4) },
  avatar: { borderWidth: 2, borderColor: Ground.page },
  names: { flex: 1, gap: s(4) },
  name: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  id: { ...Type.note, color: Ink.muted },
});
