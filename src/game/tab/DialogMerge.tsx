import { DarkDialog } from '../frame/DarkDialog';
import { Breeding } from './Breeding';
import type { PetCardGroup } from './groups';
import type { BreedingOptions } from './useBreeding';

interface DialogMergeProps extends Omit<BreedingOptions, 'onClose'> {
  show: boolean;
  setShow(show: boolean): void;
  group?: PetCardGroup;
}

/** Makes one pet of three equal cards. */
export const DialogMerge = ({ show, setShow, group, ...options }: DialogMergeProps) => (
  <DarkDialog show={show} setShow={setShow} title="培育">
    {group?.pet && <Breeding group={group} pet={group.pet} {...options} onClose={() => setShow(false)} />}
  </DarkDialog>
);
