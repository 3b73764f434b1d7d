import { File } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import { fileAddress } from './fileAddress';
import { files } from './files';
import type { Printer } from './printer.types';
import { system } from './system';

/** In points. */
const A4 = { width: 595, height: 842 };
/** iPhones don't know the margins that a page itself asks for, and Android takes no others. */
const margins = { top: 40, right: 42, bottom: 46, left: 42 };

export const printer: Printer = {
  async print(html, name, isWanted) {
    const { uri } = await printToFileAsync({ html, ...A4, margins });
    const path = `${files.caches}/${name.replace(/[\\/:*?"<>|%]/g, ' ')}.pdf`;
    await new File(uri).move(new File(fileAddress(path)), { overwrite: true });
    if (isWanted()) await system.shareFile(path, { title: name, mimeType: 'application/pdf' });
  },
};
