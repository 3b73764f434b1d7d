import { useState } from 'react';
import { router } from '@/base/router';
import { useStudent } from '@/net/student/useStudent';
import { Picture } from '@/ui/Picture';
import { FooterButton } from '@/ui/page';
import { TextInput } from '@/ui/Text';
import { Ground, Ink, noRing, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { GuidePage } from './GuidePage';

/** Asks for the pupil's name. */
export function StudyGuideStep1() {
  const { student } = useStudent();
  const [entered, setEntered] = useState<string>();
  const name = entered ?? student.name ?? '';
  function next() {
    const nickname = name.trim();
    if (nickname) router.navigate('/studyGuide/2', { nickname });
    else toast.say('请填写昵称', 2000);
  }
  return (
    <GuidePage title="设置学生姓名" step={1} footer={<FooterButton onPress={next}>下一步</FooterButton>}>
      <TextInput
        aria-label="学生姓名"
        value={name}
        // A name that arrives while the pupil writes would mix with the new one.
        onFocus={() => setEntered(name)}
        onChangeText={setEntered}
        onSubmitEditing={next}
        placeholder="请输入"
        returnKeyType="next"
        selectTextOnFocus
        style={styles.input}
      />
      <Picture path="assets/guide/guide-name.jpg" style={styles.picture} />
    </GuidePage>
  );
}

const styles = StyleSheet.create({
  input: {
    ...Type.title,
    ...noRing,
    height: s(52),
    marginTop: s(16),
    paddingHorizontal: s(16),
    borderRadius: s(Radius.default),
    color: Ink.strong,
    backgroundColor: Ground.quiet,
  },
  picture: { alignSelf: 'center', width: s(280), height: s(280), marginTop: s(24) },
});
