import { getFileCdnUrl, getFileUrl } from '@/base/files';
import type { TextbookContent, TextbookElement } from '@/base/records';
import type { ListenTrackMeta } from '@/practice/listening/player';
import { lockScreenLine, type Recording } from '@/practice/listening/recordings';

/** The passage as the lock screen shows it. */
export function buildPracticeListenTrackMeta(url: string, title = ''): ListenTrackMeta {
  return {
    id: `practice-listen-${url}`,
    url,
    title: lockScreenLine(title) || '听力练习',
    artist: '穗岚书舟',
    album: '听力练习',
    artwork: getFileCdnUrl('assets/action/listen/action_listen.webp'),
  };
}

/** What there is to hear of a passage. */
export function readRecording(
  { wholeAudio, wholeDuration, title }: Partial<TextbookContent>,
  sentences: readonly Pick<TextbookElement, 'durations'>[],
): Recording[] {
  if (!wholeAudio) return [];
  return [
    {
      track: buildPracticeListenTrackMeta(getFileUrl(wholeAudio), title),
      length: wholeDuration?.[0],
      sentences: sentences.map(({ durations }) => durations?.[0] ?? 0),
      anew: 300,
    },
  ];
}
