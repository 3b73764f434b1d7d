import { DarkDialog } from '../frame/DarkDialog';
import type { PetCard } from '../records';
import { Breeding } from './Breeding';
import type { PetCardGroup } from './groups';

interface DialogMergeProps {
  show: boolean;
  setShow(show: boolean): void;
  group?: PetCardGroup;
  /** The odds. */
  ratio?: string;
  /** Runs with the new list as soon as it is written. */
  onBred(cards: PetCard[]): void;
}

/** Makes one pet of three equal cards. */
export const DialogMerge = ({ show, setShow, group, ratio, onBred }: DialogMergeProps) => (
  <DarkDialog show={show} setShow={setShow}>
    {group?.pet && (
      <Breeding group={group} pet={group.pet} ratio={ratio} onBred={onBred} onClose={() => setShow(false)} />
    )}
  </DarkDialog>
);
