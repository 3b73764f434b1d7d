import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { DocumentLink } from './DocumentLink';

interface ModalAgreementConfirmProps {
  visible: boolean;
  onClose(): void;
  onConfirm(): void;
  onHidden(): void;
}

/** Asks for the agreements. While the pupil reads one of them the question is hidden. */
export function ModalAgreementConfirm({ visible, onClose, onConfirm, onHidden }: ModalAgreementConfirmProps) {
  return (
    <UnionModal
      type="center"
      visible={visible}
      title="温馨提示"
      cancelText="不同意"
      confirmText="监护人同意"
      onOverlayClose={false}
      onClose={onClose}
      onConfirm={onConfirm}
      onHidden={onHidden}
    >
      <View style={styles.body}>
        <Text style={styles.text}>
          如果您未满十四周岁，请确认已取得监护人同意。感谢您的信任和使用穗岚书舟。
        </Text>
        <Text style={styles.text}>
          穗岚书舟采用严格的数据安全措施保护您的隐私安全。请充分阅读
          <DocumentLink type="service" />、<DocumentLink type="private" name="隐私协议" />和
          <DocumentLink type="protect" />
          后点击“同意”。
        </Text>
        <Text style={styles.text}>您也可以选择不同意，穗岚书舟将无法为您继续提供产品或服务。</Text>
      </View>
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: s(10), paddingHorizontal: s(20), paddingVertical: s(4) },
  text: { ...Type.body, color: Ink.soft },
});
