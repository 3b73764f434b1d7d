import { router } from '@/base/router';
import { SITE_RECORD_NUMBER } from '@/base/settings';
import { InputSelect } from '@/ui/InputSelect';
import { SetupPage } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';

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
        <InputSelect
          key={docType}
          label={label}
          placeholder=" "
          onPress={() => router.navigate('/document', { docType })}
        />
      ))}
      <Text style={styles.record}>{SITE_RECORD_NUMBER}</Text>
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  record: { ...Type.note, marginTop: s(32), textAlign: 'center', color: Ink.muted },
});
