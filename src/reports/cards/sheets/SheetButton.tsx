import { useState } from 'react';
import { ReadTips } from '@/practice/passage';
import { readPassage } from '@/practice/passage/passage';
import type { IconName } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import type { ReadSheetProps } from '@/ui/ReadSheet';
import { Ground, Ink, StyleSheet, s } from '@/ui/theme';
import { cardSound } from '../sound';
import type { CardSheet } from '../types';
import { ReadAudio } from './ReadAudio';
import { ReadImg } from './ReadImg';
import { ReadVideo } from './ReadVideo';

const buttons: Record<CardSheet['kind'], { icon: IconName; label: string }> = {
  picture: { icon: 'chakantugao', label: '查看图片' },
  passage: { icon: 'wenzhang', label: '查看原文' },
  recording: { icon: 'tingli', label: '播放音频' },
  film: { icon: 'dibushiting', label: '观看视频' },
};

/** Opens what a question is about. The sheet is made at the first opening. */
export function SheetButton({ sheet }: { sheet: CardSheet }) {
  const [state, setState] = useState<'new' | 'open' | 'closed'>('new');
  function open() {
    cardSound.stop();
    setState('open');
  }
  return (
    <>
      <IconTap {...buttons[sheet.kind]} size={18} color={Ink.tint} onPress={open} style={styles.button} />
      {state !== 'new' && <Sheet sheet={sheet} show={state === 'open'} onClose={() => setState('closed')} />}
    </>
  );
}

function Sheet({ sheet, ...props }: ReadSheetProps & { sheet: CardSheet }) {
  switch (sheet.kind) {
    case 'picture':
      return <ReadImg {...props} src={sheet.src} />;
    case 'passage':
      return <ReadTips {...props} passage={{ ...readPassage(sheet.tips), title: sheet.title ?? '' }} />;
    case 'recording':
      return <ReadAudio {...props} title={sheet.title} tips={sheet.tips} />;
    case 'film':
      return <ReadVideo {...props} id={sheet.id} level={sheet.level} />;
  }
}

const styles = StyleSheet.create({
  button: {
    width: s(34),
    height: s(34),
    borderRadius: s(17),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.pale,
  },
});
