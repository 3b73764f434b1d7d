import { hasWayBack, router } from '@/base/router';
import { Header } from '@/ui/page';
import { Ink } from '@/ui/theme';
import type { CupState } from '../CupCounter';
import { CupBalance } from './CupBalance';

interface TitleProps extends Partial<CupState> {
  back?: boolean;
}

/** The header of the game's pages, with the pupil's cups. */
export const Title = ({ back = true, cupMove = 0, cupNumber = 0 }: TitleProps) => (
  <Header
    titleColor={Ink.onColor}
    bgTransparent
    hairline={false}
    showBackButton={back}
    onBackPress={() => (hasWayBack() ? router.back() : router.switchTab('/discover'))}
    center={<CupBalance cupMove={cupMove} cupNumber={cupNumber} flying="spent" />}
  />
);
