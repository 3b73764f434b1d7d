import { Text, TextInput, View } from 'react-native';
import { router } from '@/base/router';
import { APP_VERSION } from '@/base/settings';
import { useAuth } from '@/net/auth';
import { sysSessionModel } from '@/net/models';
import { InputSelect } from '@/ui/InputSelect';
import { SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { ThemedButton } from '@/ui/ThemedButton';
import { Toggle } from '@/ui/Toggle';
import { Ink, noRing, StyleSheet, s, Type } from '@/ui/theme';
import { Portrait } from './Avatar';
import { gradeTitle } from './grades';
import { useAiConsentSwitch, useStudentSettings } from './useAccountSettings';

/** The settings of the current pupil and the signed-in account. */
export function AccountPage() {
  const { logout } = useAuth();
  const { student, rename, saveName } = useStudentSettings();
  return (
    <SetupPage title="账号设置">
      <Portrait path={student.avatar} size={s(80)} style={styles.avatar} />
      <View style={setingStyles.row}>
        <Text style={styles.label}>用户昵称</Text>
        <TextInput
          aria-label="用户昵称"
          placeholder="请输入"
          placeholderTextColor={Ink.faint}
          value={student.name ?? ''}
          onChangeText={rename}
          onBlur={saveName}
          enterKeyHint="done"
          style={styles.input}
        />
      </View>
      <InputSelect
        label="年级设置"
        value={gradeTitle(student.grade)}
        placeholder="请选择"
        onPress={() => router.navigate('/account/grade')}
      />
      <InputSelect label="协议说明" placeholder=" " onPress={() => router.navigate('/account/agreement')} />
      <AiConsentRow />
      <InputSelect disabled label="当前版本" value={APP_VERSION} />
      <InputSelect disabled label="登录方式" value={sysSessionModel.getValue('loginType') ?? '未知'} />
      <ThemedButton type="secondary" size="large" onPress={logout} style={styles.logout}>
        退出登录
      </ThemedButton>
    </SetupPage>
  );
}

function AiConsentRow() {
  const { isOn, turn } = useAiConsentSwitch();
  return (
    <View style={setingStyles.row}>
      <View style={styles.consent}>
        <Text style={styles.title}>AI 功能授权</Text>
        <Text style={styles.hint}>关闭后，使用 AI 功能前会再次征求同意</Text>
      </View>
      <Toggle label="AI 功能授权" value={isOn} onValueChange={turn} />
    </View>
  );
}

const title = { ...Type.body, color: Ink.strong };

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center', marginVertical: s(20) },
  title,
  label: { ...title, minWidth: s(80) },
  input: { ...title, ...noRing, flex: 1, padding: 0 },
  consent: { flex: 1, gap: s(2) },
  hint: { ...Type.tiny, color: Ink.muted },
  logout: { alignSelf: 'center', width: '70%', marginTop: s(32) },
});
