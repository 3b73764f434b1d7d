import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { TextbookContent } from '@/base/records';
import { MyButton } from '@/practice/frame/MyButton';
import { RenderAutomation } from '@/practice/RenderAutomation';
import { listedTip } from '@/practice/tips';
import { StyleSheet, s } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';

/** The button that opens the tips of a content over its question. */
export function TipsSheet({ content }: { content?: TextbookContent }) {
  const [isOpen, setOpen] = useState(false);
  const { height } = useWindowDimensions();
  return (
    <>
      <MyButton name={isOpen ? 'idea' : 'a-014_tishi'} onClick={() => setOpen(true)} />
      <UnionModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        title="提示"
        showClose
        showCancel={false}
        showConfirm={false}
        maxHeight={0.7 * height}
        childrenStyle={styles.body}
      >
        <RenderAutomation data={listedTip(content?.tips)} />
      </UnionModal>
    </>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: s(20), paddingBottom: s(32) } });
