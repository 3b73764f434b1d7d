import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ContentErrorReport } from '@/base/records';
import { apiClient } from '@/net/apiClient';
import { IconFont } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { RadioButton } from '@/ui/RadioButton';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { column, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { useBusy } from '@/ui/useBusy';

export interface FeedbackErrorProps {
  show: boolean;
  /** The element whose content is wrong. */
  data?: Omit<ContentErrorReport, 'type'>;
  onClose(): void;
}

const faults = [
  { value: 2, label: '内容有语法或拼写错误' },
  { value: 3, label: '音频有缺失或错误' },
  { value: 4, label: '中英文解释有错误' },
  { value: 5, label: '答案或批改有错误' },
];

/** The sheet on which a pupil reports a fault in the content. The choice stays as long as the sheet is mounted. */
export function FeedbackError({ show, data, onClose }: FeedbackErrorProps) {
  const { bottom } = useSafeAreaInsets();
  const [type, setType] = useState<number>();
  const { busy, run } = useBusy();

  const send = () =>
    run(async () => {
      const reply = await apiClient.post('api/fix/element', { ...data, type }).catch(() => null);
      if (reply === null) return;
      toast.say('反馈成功', 1500);
      onClose();
    });

  const isOff = type === undefined || busy;
  return (
    <UnionModal
      visible={show}
      onClose={onClose}
      title={TITLE}
      header={<SheetHeader onClose={onClose} />}
      footer={
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, s(20)) }]}>
          <ThemedButton
            disabled={isOff}
            onPress={() => void send()}
            gradientBackground={[isOff ? '#ccc' : '#16D0AE']}
            style={styles.send}
            textStyle={styles.sendText}
          >
            {busy ? '提交中' : '提交反馈'}
          </ThemedButton>
        </View>
      }
    >
      <View style={styles.body}>
        <RadioButton data={faults} value={type} onChange={setType} />
      </View>
    </UnionModal>
  );
}

const TITLE = '选择你遇到问题';

function SheetHeader({ onClose }: Pick<FeedbackErrorProps, 'onClose'>) {
  return (
    <View style={styles.header}>
      <IconFont name="feedback" size={ms(20)} color="#333" />
      <Text role="heading" style={styles.title}>
        {TITLE}
      </Text>
      <IconTap label="关闭" icon="cha" size={16} color={Ink.onColor} onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...column, flexDirection: 'row', alignItems: 'center', gap: s(8), padding: s(20) },
  title: { flex: 1, fontSize: ms(17), lineHeight: ms(24), fontWeight: '600', color: '#333' },
  close: {
    width: ms(24),
    height: ms(24),
    borderRadius: ms(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#C8C9CC',
  },
  body: { paddingHorizontal: s(20), paddingBottom: s(20) },
  footer: { ...column, paddingHorizontal: s(20) },
  send: { width: '100%', maxWidth: '100%', height: s(44) },
  sendText: { ...Type.lead, fontWeight: '500' },
});
