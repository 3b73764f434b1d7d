import { useWindowDimensions } from 'react-native';
import { StyleSheet, s } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { PassageText } from './PassageText';
import type { Passage } from './passage';

interface ReadTipsProps {
  show: boolean;
  passage: Passage;
  onClose(): void;
}

/** The passage in a sheet over its questions. */
export function ReadTips({ show, passage: { title, rows }, onClose }: ReadTipsProps) {
  const { height } = useWindowDimensions();
  return (
    <UnionModal
      visible={show}
      onClose={onClose}
      title={title}
      showClose
      showCancel={false}
      showConfirm={false}
      maxHeight={height * 0.88}
      childrenStyle={styles.body}
    >
      <PassageText rows={rows} />
    </UnionModal>
  );
}

const styles = StyleSheet.create({ body: { padding: s(20), paddingBottom: s(32) } });
