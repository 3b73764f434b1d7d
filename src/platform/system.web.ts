import { isAlertOpen, showAlert } from './alert';
import { offerDownload } from './offerDownload';
import type { System } from './system.types';

export const system: System = {
  copyText: (text) => navigator.clipboard.writeText(text),
  async shareFile(path, { title, mimeType } = {}) {
    const { files } = await import('./files');
    const bytes = await files.readBytes(path);
    const file = new File([bytes as Uint8Array<ArrayBuffer>], path.slice(path.lastIndexOf('/') + 1), {
      type: mimeType,
    });
    if (navigator.canShare?.({ files: [file] })) await navigator.share({ files: [file], title });
    else offerDownload(path, bytes as Uint8Array<ArrayBuffer>);
  },
  async openAddress(address) {
    const { protocol } = new URL(address);
    if (protocol === 'mailto:' || protocol === 'tel:') window.location.assign(address);
    else if (!/^https?:$/.test(protocol)) throw new Error(`No app opens ${address}`);
    else {
      const page = window.open(address, '_blank');
      if (!page) throw new Error(`The browser did not open ${address}`);
      page.opener = null;
    }
  },
  alert: showAlert,
  isAlertOpen,
};
