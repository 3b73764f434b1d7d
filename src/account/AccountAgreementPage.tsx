import { Pressable, Text } from 'react-native';
import { router } from '@/base/router';
import { IconFont } from '@/ui/IconFont';
import { SetupPage } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';

const AGREEMENTS = [
  { label: '服务条款', docType: 'service' },
  { label: '隐私协议', docType: 'private' },
  { label: '儿童信息保护', docType: 'protect' },
];

/** The agreements that the pupil and the guardian have accepted. */
export function AccountAgreementPage() {
  return (
    <SetupPage title="协议说明">
      {AGREEMENTS.map(({ label, docType }) => (
        <Pressable
          key={docType}
          role="button"
          onPress={() => router.navigate('/document', { docType })}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Text style={styles.label}>{label}</Text>
          <IconFont name="right" size={ms(14)} color={hexAlpha(Colors.light.text, 0.4)} />
        </Pressable>
      ))}
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: s(52),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: hexAlpha(Colors.light.text, 0.15),
  },
  pressed: { opacity: 0.7 },
  label: { fontSize: ms(15), lineHeight: ms(22), color: Colors.light.text },
});
