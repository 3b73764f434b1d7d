import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { baseName } from '@/base/identity';
import { Avatar } from '@/net/student/Avatar';
import { type KnownStudent, storedStudent } from '@/net/student/students';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Colors, Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import type { WechatBindCandidate } from './WechatBinding';

interface ConflictProps {
  conflict: WechatBindCandidate;
  busy: boolean;
  /** Told whether the parent goes on with the older account. */
  onSettle(mergeAccount: boolean): Promise<void>;
}

const nameOf = ({ name, usId }: KnownStudent) => baseName(name ?? '', usId);

/** The WeChat belongs to an older account: the parent keeps one of the two. */
export function Conflict({ conflict, busy, onSettle }: ConflictProps) {
  const [choice, setChoice] = useState<'merge' | 'replace'>();
  const [current] = useState(storedStudent);
  const older: KnownStudent = conflict.account?.students?.[0] ?? {};
  const [currentName, olderName] = [nameOf(current), nameOf(older)];
  const question = {
    onCancel: () => setChoice(undefined),
    onConfirm: () => void onSettle(choice === 'merge'),
  };
  return (
    <>
      <View>
        <Text style={styles.line}>发现此微信账号已关联</Text>
        <Text style={styles.line}>旧穗岚账号</Text>
      </View>
      <Text style={styles.older}>{olderName}</Text>
      <Way lines={[`1. 建议您继续使用旧穗岚账号${olderName}`, '2. 可以为您合并账号，并使用旧账号登录']}>
        <ThemedButton disabled={busy} onPress={() => setChoice('merge')} style={styles.button}>
          合并并使用旧账号
        </ThemedButton>
      </Way>
      <Way
        lines={[
          '1. 建议删除旧账号，并将微信关联新账号',
          '2. 注意旧账号相关数据和权益都将被删除，此操作不可撤销。',
        ]}
      >
        <ThemedButton
          disabled={busy}
          gradientBackground={[Colors.light.text]}
          onPress={() => setChoice('replace')}
          style={styles.button}
        >
          删除旧账号，关联新账号
        </ThemedButton>
      </Way>
      <Question
        {...question}
        isOpen={choice === 'merge'}
        student={current}
        title={currentName}
        text={`合并并使用旧穗岚用户${olderName}\n您可能无法再使用当前穗岚账号${currentName}`}
      />
      <Question
        {...question}
        isOpen={choice === 'replace'}
        student={older}
        title={`微信账号: ${conflict.weixin.nick ?? ''}`}
        text={`关联当前穗岚用户${currentName}\n您可能无法再使用旧穗岚账号${olderName}`}
      />
    </>
  );
}

const Way = ({ lines, children }: { lines: string[]; children: ReactNode }) => (
  <View style={styles.way}>
    {lines.map((line) => (
      <Text key={line} style={styles.reason}>
        {line}
      </Text>
    ))}
    {children}
  </View>
);

interface QuestionProps {
  isOpen: boolean;
  student: KnownStudent;
  title: string;
  text: string;
  onCancel(): void;
  onConfirm(): void;
}

const Question = ({ isOpen, student, title, text, onCancel, onConfirm }: QuestionProps) => (
  <UnionModal
    type="center"
    title={title}
    visible={isOpen}
    onOverlayClose={false}
    onClose={onCancel}
    onConfirm={onConfirm}
    confirmText="确认"
    content={text}
    header={
      <View style={styles.head}>
        <Avatar student={student} size={s(56)} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  line: { ...Type.body, textAlign: 'center', color: Ink.soft },
  older: { ...Type.display, fontWeight: '700', color: Ink.tint },
  way: {
    alignSelf: 'stretch',
    gap: s(8),
    padding: s(16),
    borderRadius: s(Radius.default),
    backgroundColor: Ground.quiet,
  },
  reason: { ...Type.label, color: Ink.soft },
  button: { alignSelf: 'stretch', maxWidth: '100%', marginTop: s(8) },
  head: { alignItems: 'center', gap: s(12), paddingTop: s(24), paddingHorizontal: s(20) },
  title: { ...Type.title, fontWeight: '600', textAlign: 'center', color: Ink.strong },
});
