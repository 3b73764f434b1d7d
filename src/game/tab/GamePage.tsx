import { useState } from 'react';
import type { PageProps } from '@/base/routeParams';
import { Dialog } from '@/ui/Dialog';
import { Pending } from '@/ui/Pending';
import { Ink } from '@/ui/theme';
import { Night } from '../frame/Night';
import { Title } from '../frame/Title';
import { useCups } from '../useCups';
import { DialogMerge } from './DialogMerge';
import { GameWelcome } from './GameWelcome';
import type { PetCardGroup } from './groups';
import { Main } from './Main';
import { usePetTab } from './usePetTab';

/** The tab of the pet cards. */
export function GamePage({ route }: PageProps) {
  const { answer: pets, failed, retry, ...tab } = usePetTab(route.params);
  const cups = useCups('cards');
  const [bred, breed] = useState<PetCardGroup>();
  const [isBreeding, setBreeding] = useState(false);
  return (
    <Night opacity={pets?.cardList.length === 0 ? 0.75 : 0.25}>
      <Title back={false} cupNumber={cups.cupNumber} />
      {!pets ? (
        <Pending failed={failed} onRetry={retry} color={Ink.onColor} />
      ) : pets.cardList.length === 0 ? (
        <GameWelcome />
      ) : isBreeding ? null : (
        // The new pet's card must not shine through the dialog before the pet has appeared.
        <Main
          {...pets}
          {...tab.selected}
          select={tab.select}
          onBreed={(group) => {
            breed(group);
            setBreeding(true);
          }}
          onShareCard={tab.onShareCard}
          cancelShare={tab.cancelShare}
        />
      )}
      <DialogMerge
        show={isBreeding}
        setShow={setBreeding}
        group={bred}
        ratio={pets?.ratio}
        onBred={tab.showNewest}
      />
      <Dialog {...tab.message} showCancel={false} confirmText="知道了" />
    </Night>
  );
}
