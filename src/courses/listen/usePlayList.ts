import { useEffect, useState } from 'react';
import { useStorePart } from '@/base/Store';
import { useVisit } from '@/base/useVisit';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { createListening, useListening } from '@/practice/listening';
import { toast } from '@/ui/toast';
import { AudioLists } from './AudioLists';
import { PlayList } from './PlayList';

/** The pupil's own list, which plays as long as the page is open. */
export function usePlayList() {
  const [playList] = useState(
    () =>
      new PlayList({
        lists: new AudioLists(apiClient, keyValueStore, studentId),
        say: toast.say,
        listen: (beyond) => createListening([], beyond),
      }),
  );
  const entry = useStorePart(playList, (view) => view.entry);
  useListening(playList.listening, '磨耳朵', {
    sourceTab: 'other',
    sourceTbuId: entry?.unit.tbuId,
    sourceTbcId: entry?.content.tbcId,
  });
  const visit = useVisit();
  useEffect(() => {
    if (visit && !playList.listening.current().isPlaying) void playList.open();
  }, [playList, visit]);
  return playList;
}
