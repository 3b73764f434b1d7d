import { useState } from 'react';
import { system } from '@/platform/system';
import { OptionGroup } from '@/ui/OptionGroup';
import { StyleSheet, s } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { useBusy } from '@/ui/useBusy';
import type { PlanItem } from '../plans/records';
import { isLevelled, levelOptions } from './levels';

interface PlanSheetProps {
  show: boolean;
  plan: PlanItem;
  /** The place of the shown unit in the book. */
  shownUnit: number;
  onClose(): void;
  onHidden(): void;
  onUnit(unit: number): void;
  /** Turns to a unit of another level's book; resolves whether it did. */
  onLevel(tbId: number, unit: number): Promise<boolean>;
}

/** The table of contents of the book, and for levelled books the level. */
export function PlanSheet({ show, plan, shownUnit, onClose, onHidden, onUnit, onLevel }: PlanSheetProps) {
  const [choice, setChoice] = useState<{ unit?: number; level?: number }>({});
  const { busy, run } = useBusy();
  const levels = isLevelled(plan) ? levelOptions(plan.tbId) : [];
  const unit = choice.unit ?? shownUnit;
  const level = levels.find(({ value }) => value === (choice.level ?? plan.tbId))?.value;

  async function save() {
    if (!levels.length || level === plan.tbId) {
      onUnit(unit);
      onClose();
    } else if (!level) {
      system.alert('提示', '请选择阅读等级');
    } else if (await onLevel(level, unit)) {
      onClose();
    }
  }

  return (
    <UnionModal
      visible={show}
      title={plan.title}
      showClose
      onClose={onClose}
      onHidden={() => {
        setChoice({});
        onHidden();
      }}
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
        data={(plan.units ?? []).map(({ title, wordCount }, value) => ({
          value,
          label: title,
          suffix: wordCount ? `${wordCount}词` : undefined,
        }))}
        value={unit}
        onChange={(value) => setChoice({ ...choice, unit: value })}
      />
    </UnionModal>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: s(20), paddingBottom: s(12) } });
