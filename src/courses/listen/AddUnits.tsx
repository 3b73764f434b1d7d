import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useStore, useStorePart } from '@/base/Store';
import { useLoaded } from '@/base/useLoaded';
import { audioCatalogue, BookChoice, BookGroups, type BookKind, type BookUnits } from '@/study/books';
import { IconFont } from '@/ui/IconFont';
import { OptionGroup } from '@/ui/OptionGroup';
import { Pending } from '@/ui/Pending';
import { setingStyles } from '@/ui/setingStyles';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { useBusy } from '@/ui/useBusy';
import type { PlayList } from './PlayList';

interface AddUnitsProps {
  show: boolean;
  setShow(show: boolean): void;
  playList: PlayList;
}

const kinds: { label: string; value: BookKind }[] = [
  { label: '课本', value: '课本' },
  { label: '单词书', value: '词典' },
];

/** The sheet in which units of books with sound are put on the list. */
export function AddUnits({ show, setShow, playList }: AddUnitsProps) {
  const [choices] = useState(() => kinds.map(({ value }) => new BookChoice(audioCatalogue, value)));
  const [kind, setKind] = useState<BookKind>('课本');
  const choice = choices.find((each) => each.kind === kind) as BookChoice;
  useEffect(() => {
    if (show && !choice.current().tbId) void choice.open();
  }, [show, choice]);

  const [chosen, setChosen] = useState<readonly number[]>([]);
  const toggle = (tbuId: number) =>
    setChosen(chosen.includes(tbuId) ? chosen.filter((each) => each !== tbuId) : [...chosen, tbuId]);
  const { busy, run } = useBusy();
  const add = () =>
    run(async () => {
      if (!(await playList.add([...chosen]))) return toast.sayFailed();
      setChosen([]);
      setShow(false);
    });

  return (
    <UnionModal
      fullscreen
      visible={show}
      title="添加内容"
      showClose
      onClose={() => setShow(false)}
      showCancel={false}
      confirmText={chosen.length ? `添加 ${chosen.length} 个单元` : '请选择单元'}
      confirmDisabled={busy || !chosen.length}
      onConfirm={() => void add()}
      footerHairline
      confirmButtonStyle={styles.confirm}
      childrenStyle={styles.groups}
    >
      <OptionGroup title="类型" rowNum={2} data={kinds} value={kind} onChange={setKind} />
      <BookGroups choice={choice} />
      <Units choice={choice} playList={playList} chosen={chosen} onToggle={toggle} />
    </UnionModal>
  );
}

interface UnitsProps {
  choice: BookChoice;
  playList: PlayList;
  chosen: readonly number[];
  onToggle(tbuId: number): void;
}

/** The units of the chosen book. Those on the list already are ticked for good. */
function Units({ choice, playList, chosen, onToggle }: UnitsProps) {
  const tbId = useStorePart(choice, (state) => state.tbId);
  const { units: listed = [] } = useStore(playList);
  const { answer, failed, retry } = useLoaded<BookUnits>(
    async () => (tbId ? audioCatalogue.units(tbId) : {}),
    tbId,
  );
  if (!answer) return <Pending failed={failed} onRetry={retry} />;
  if (!answer.units?.length) return null;
  return (
    <View style={setingStyles.groupWrap}>
      <Text role="heading" style={setingStyles.groupTitle}>
        单元
      </Text>
      {answer.units.map(({ tbuId, title }) => {
        const isListed = listed.some((unit) => unit.tbuId === tbuId);
        const isChosen = isListed || chosen.includes(tbuId);
        return (
          <Tap
            key={tbuId}
            label={title}
            details={[isListed && '已添加']}
            role="checkbox"
            aria-checked={isChosen}
            disabled={isListed}
            onPress={() => onToggle(tbuId)}
            style={setingStyles.row}
          >
            <Text style={[styles.unit, isListed && styles.listed]}>{title}</Text>
            {isListed && <Text style={setingStyles.groupTitleAfter}>已添加</Text>}
            <IconFont
              name={isChosen ? 'check-circle-fill' : 'check-circle-uncheck'}
              size={ms(20)}
              color={isListed || !isChosen ? Ink.faint : Ink.tint}
            />
          </Tap>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { paddingHorizontal: s(20) },
  confirm: { flex: 1, maxWidth: s(360) },
  unit: { ...Type.body, flex: 1, color: Ink.strong },
  listed: { color: Ink.muted },
});
