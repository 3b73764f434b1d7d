import { useEffect, useState } from 'react';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { useLeaveQuestion } from '@/base/useLeaveQuestion';
import { studentId } from '@/net/models';
import { LocalModel } from '@/net/records/LocalModel';
import { keyValueStore } from '@/platform/keyValueStore';
import { system } from '@/platform/system';
import { toast } from '@/ui/toast';
import { Draft, type KeptDraft } from './Draft';
import { handOver, type PhotoUse, recoverPhotos } from './pickPhotos';

const keptDraft = <Content>(use: PhotoUse) =>
  new LocalModel<KeptDraft<Content>, 'id'>(keyValueStore, `qz-${use}-draft-${studentId()}`, 'id');

interface DraftOptions<Content> {
  use: PhotoUse;
  /** Absent for something new. */
  id?: number;
  load(): Promise<Content | null>;
}

/** The draft of an editor page, which asks before it closes with changes. */
export function useDraft<Content extends object>({ use, id, load }: DraftOptions<Content>) {
  const [draft] = useState(() => new Draft<Content>(keptDraft(use), id, load));
  const state = useStore(draft);
  useEffect(() => void draft.open(), [draft]);

  const [usId] = useState(studentId);
  useLeaveQuestion(
    state.isChanged &&
      ((leave) => {
        if (!draft.current().isChanged || studentId() !== usId) return leave();
        const drop = () => {
          draft.drop();
          leave();
        };
        system.alert('离开编辑？', '修改还没有保存，离开后会丢失。', [
          { text: '继续编辑', style: 'cancel' },
          { text: '离开', style: 'destructive', onPress: drop },
        ]);
      }),
  );
  return { ...state, change: draft.change, drop: draft.drop, retry: draft.open };
}

/** For a list page: opens the editor when the app has ended in the middle of it, or behind the camera. */
export function useUnfinished(use: PhotoUse) {
  useEffect(() => {
    async function goOn() {
      const [pictures, draft] = [await recoverPhotos(use), await keptDraft(use).getData()];
      if (!pictures.length && !draft) return;
      handOver(pictures);
      router.navigate(`/${use}/edit`, draft?.id === undefined ? {} : { id: draft.id });
      toast.say('已恢复上次没有保存的内容');
    }
    void goOn();
  }, [use]);
}
