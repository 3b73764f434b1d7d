import { getFileUrl } from '@/base/files';
import type { TextbookContent, TextbookElement } from '@/base/records';
import type { ListenTrackMeta } from '@/speech/listening';

/** What fits on a lock screen. */
const TITLE_LENGTH = 48;

/** The passage as the lock screen shows it. */
export function buildPracticeListenTrackMeta(url: string, title = ''): ListenTrackMeta {
  return {
    id: `practice-listen-${url}`,
    url,
    title: title.trim().slice(0, TITLE_LENGTH) || '听力练习',
    artist: '穗岚书舟',
    album: '听力练习',
    artwork: getFileUrl('assets/action/listen/action_listen.webp'),
  };
}

/** What there is to hear of a passage, in ms. */
export function readRecording(
  { wholeAudio, wholeDuration, title }: Partial<TextbookContent>,
  sentences: readonly Pick<TextbookElement, 'durations'>[],
) {
  let end = 0;
  return {
    track: wholeAudio ? buildPracticeListenTrackMeta(getFileUrl(wholeAudio), title) : undefined,
    length: Number(wholeDuration?.[0] ?? 0),
    ends: sentences.map(({ durations }) => {
      end += durations?.[0] ?? 0;
      return end;
    }),
  };
}
