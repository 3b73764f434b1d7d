import { View } from 'react-native';
import { router } from '@/base/router';
import { system } from '@/platform/system';
import { IconTap } from '@/ui/IconTap';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import type { PhotoUse } from './pickPhotos';

interface PhotoActionsProps {
  use: PhotoUse;
  id: number;
  /** What is changed or deleted, such as "单词本". */
  what: string;
  /** Gives whether it is gone. */
  remove(id: number): Promise<boolean>;
  /** Further parameters for the editor. */
  editing?: object;
}

/** Changes or deletes what was made of photographs, from the header of its page. */
export function PhotoActions({ use, id, what, remove, editing }: PhotoActionsProps) {
  const { busy, run } = useBusy();
  const removeNow = () =>
    run(async (stillHere) => {
      if (!(await remove(id))) toast.sayFailed();
      else if (stillHere()) router.back();
    });
  const ask = () =>
    system.alert(`删除${what}？`, '删除后无法恢复。', [
      { text: '取消', style: 'cancel' },
      { text: '删除', style: 'destructive', onPress: () => void removeNow() },
    ]);
  return (
    <View style={styles.actions}>
      <IconTap
        label={`修改${what}`}
        icon="edit-square"
        onPress={() => router.navigate(`/${use}/edit`, { id, ...editing })}
      />
      <IconTap label={`删除${what}`} icon="shanchu" disabled={busy} onPress={ask} />
    </View>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row', gap: s(16) } });
