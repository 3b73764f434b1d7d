import { requireOptionalNativeModule } from 'expo';
import { File } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import { device } from './device';
import { fileAddress } from './fileAddress';
import { files } from './files';
import type { Printer } from './printer.types';
import { system } from './system';

/** Android's alone. */
const downloads = requireOptionalNativeModule<{
  /** Gives the name that the copy got. It fails up to Android 9. */
  save(path: string, name: string, mimeType: string): Promise<string>;
}>('Downloads');

/** In points. */
const A4 = { width: 595, height: 842 };
/** In points. Android leaves the margins that a page itself asks for, and takes no others. */
const margins = { top: 40, right: 42, bottom: 46, left: 42 };
/**
 * iPhones leave only the margins above. From iOS 18.2 on they lay the text out as if the page's own margins came on
 * top, and then enlarge it to fill the paper: fewer words would fit on a sheet.
 */
const WITHOUT_OWN_MARGINS = '<style>@page { margin: 0 }</style>';

const mimeType = 'application/pdf';

export const printer: Printer = {
  async print(html, title, isWanted) {
    const page = device.os === 'ios' ? html + WITHOUT_OWN_MARGINS : html;
    const { uri } = await printToFileAsync({ html: page, ...A4, margins });
    const name = `${title.replace(/[\\/:*?"<>|%]/g, ' ')}.pdf`;
    const path = `${files.caches}/${name}`;
    await new File(uri).move(new File(fileAddress(path)), { overwrite: true });
    if (!isWanted()) return;

    const share = () => system.shareFile(path, { title, mimeType });
    const saved = await downloads?.save(path, name, mimeType).catch((error) => {
      console.warn('A sheet was not saved', error);
    });
    if (!saved) return share();
    system.alert('已保存到手机的“下载”文件夹', saved, [
      { text: '分享', onPress: () => void share() },
      { text: '知道了' },
    ]);
  },
};
