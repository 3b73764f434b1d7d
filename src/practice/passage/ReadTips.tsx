import { ReadSheet, type ReadSheetProps } from '@/ui/ReadSheet';
import { PassageText } from './PassageText';
import type { Passage } from './passage';

interface ReadTipsProps extends Pick<ReadSheetProps, 'show' | 'onClose'> {
  passage: Passage;
}

/** The passage in a sheet over its questions. */
export const ReadTips = ({ passage: { title, rows }, ...sheet }: ReadTipsProps) => (
  <ReadSheet {...sheet} title={title}>
    <PassageText rows={rows} />
  </ReadSheet>
);
