import { useState } from 'react';
import { system } from '@/platform/system';
import { OptionGroup } from '@/ui/OptionGroup';
import { StyleSheet, s } from '@/ui/theme';
import { UnionModal, type UnionModalProps } from '@/ui/UnionModal';
import { useBusy } from '@/ui/useBusy';
import type { PlanItem } from '../../plans/records';
import { hasLevel, isLevelled, type LevelActions, levelOptions } from './levels';

interface SetingModalProps extends LevelActions, Pick<UnionModalProps, 'onHidden' | 'onDismiss'> {
  planItem: PlanItem;
  /** The shown unit's place in the book. */
  unitIndex: number;
  showPlanSet: boolean;
  setShowPlanSet(show: boolean): void;
  /** Opens a unit at a lesson. */
  initUnitIndex(u: number, l: number): void;
}

/** The table of contents of the book, and for levelled books the level. */
export function SetingModal({
  planItem,
  unitIndex,
  showPlanSet,
  setShowPlanSet,
  ...props
}: SetingModalProps) {
  const [choice, setChoice] = useState<{ unit?: number; level?: number }>({});
  const { busy, run } = useBusy();
  const { tbId, title, units = [] } = planItem;
  const levels = isLevelled(planItem) ? levelOptions(tbId) : [];
  const unit = choice.unit ?? Math.max(unitIndex, 0);
  const level = levels.find(({ value }) => value === (choice.level ?? tbId))?.value;
  const close = () => setShowPlanSet(false);

  async function save(stillHere: () => boolean) {
    if (!levels.length || level === tbId) {
      props.initUnitIndex(unit, 0);
      close();
    } else if (!level) {
      system.alert('提示', '请选择阅读等级');
    } else if (await props.updateLevelBook(level, unit)) {
      if (hasLevel(planItem) && stillHere()) props.setLevelOverShow(true);
      close();
    }
  }

  return (
    <UnionModal
      visible={showPlanSet}
      title={title}
      showClose
      onClose={close}
      onHidden={() => {
        setChoice({});
        props.onHidden?.();
      }}
      onDismiss={props.onDismiss}
      confirmText="保存"
      confirmDisabled={busy}
      onConfirm={() => void run(save)}
      footerHairline
      childrenStyle={styles.body}
    >
      <OptionGroup
        title="选择阅读等级"
        data={levels}
        value={level}
        onChange={(value) => setChoice({ ...choice, level: value })}
      />
      <OptionGroup
        title="目录"
        data={units.map(({ title: label, wordCount }, value) => ({
          value,
          label,
          suffix: wordCount ? `${wordCount}词` : undefined,
        }))}
        value={unit}
        onChange={(value) => setChoice({ ...choice, unit: value })}
      />
    </UnionModal>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: s(20), paddingBottom: s(12) } });
