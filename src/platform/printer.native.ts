import { File } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import { device } from './device';
import { fileAddress } from './fileAddress';
import { files } from './files';
import type { Printer } from './printer.types';
import { system } from './system';

/** In points. */
const A4 = { width: 595, height: 842 };
/** In points. Android leaves the margins that a page itself asks for, and takes no others. */
const margins = { top: 40, right: 42, bottom: 46, left: 42 };
/**
 * iPhones leave only the margins above. From iOS 18.2 on they lay the text out as if the page's own margins came on
 * top, and then enlarge it to fill the paper: fewer words would fit on a sheet.
 */
const WITHOUT_OWN_MARGINS = '<style>@page { margin: 0 }</style>';

export const printer: Printer = {
  async print(html, name, isWanted) {
    const page = device.os === 'ios' ? html + WITHOUT_OWN_MARGINS : html;
    const { uri } = await printToFileAsync({ html: page, ...A4, margins });
    const path = `${files.caches}/${name.replace(/[\\/:*?"<>|%]/g, ' ')}.pdf`;
    await new File(uri).move(new File(fileAddress(path)), { overwrite: true });
    if (isWanted()) await system.shareFile(path, { title: name, mimeType: 'application/pdf' });
  },
};
