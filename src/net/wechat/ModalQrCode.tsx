import { UnionModal } from '@/ui/UnionModal';
import type { QrAuthState } from './WechatQrAuth';
import { WechatQrAuthPanel } from './WechatQrAuthPanel';

interface ModalQrCodeProps extends QrAuthState {
  visible: boolean;
  onRetry(): void;
  onClose(): void;
}

export function ModalQrCode({ visible, onClose, ...panel }: ModalQrCodeProps) {
  return (
    <UnionModal
      type="center"
      visible={visible}
      title="用手机微信扫码登录"
      showConfirm={false}
      onOverlayClose={false}
      onClose={onClose}
    >
      <WechatQrAuthPanel {...panel} />
    </UnionModal>
  );
}
