import { useEffect, useRef } from 'react';
import { loginWithWechat, useAuth } from '../auth';
import { ModalQrCode } from '../wechat/ModalQrCode';
import { useWechatQrAuth } from '../wechat/useWechatQrAuth';

interface QrSignInProps {
  visible: boolean;
  onClose(): void;
  inviter?: number;
}

/** Signs in by a code that the pupil scans with WeChat on another phone. */
export function QrSignIn({ visible, onClose, inviter }: QrSignInProps) {
  const { refresh } = useAuth();
  const busy = useRef(false);
  const { startQrCodeAuth, stopQrCodeAuth, qrcodeBase64, qrStatus } = useWechatQrAuth({
    async onAuthorized(code) {
      if (busy.current) return;
      busy.current = true;
      if (!(await loginWithWechat(code, inviter))) {
        busy.current = false;
        return;
      }
      onClose();
      await refresh();
    },
  });

  useEffect(() => {
    if (!visible) return;
    busy.current = false;
    void startQrCodeAuth();
    return () => void stopQrCodeAuth();
  }, [visible, startQrCodeAuth, stopQrCodeAuth]);

  return (
    <ModalQrCode
      visible={visible}
      qrcodeBase64={qrcodeBase64}
      qrStatus={qrStatus}
      onRetry={startQrCodeAuth}
      onClose={onClose}
    />
  );
}
