import { FooterButton } from '@/ui/page';

interface PhotoButtonsProps {
  onPick(from: 'camera' | 'album'): void;
  disabled?: boolean;
}

/** The two ways to photographs, for the footer of a page. */
export const PhotoButtons = ({ onPick, disabled }: PhotoButtonsProps) => (
  <>
    <FooterButton type="secondary" disabled={disabled} onPress={() => onPick('album')}>
      从相册选择
    </FooterButton>
    <FooterButton icon="paizhao" disabled={disabled} onPress={() => onPick('camera')}>
      拍照
    </FooterButton>
  </>
);
