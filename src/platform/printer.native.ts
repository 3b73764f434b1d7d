import { File, Paths } from 'expo-file-system';
import { printToFileAsync } from 'expo-print';
import type { Printer } from './printer.types';
import { system } from './system';

/** In points. */
const A4 = { width: 595, height: 842 };
/** iPhones don't know the margins that a page itself asks for, and Android takes no others. */
const margins = { top: 40, right: 42, bottom: 46, left: 42 };

export const printer: Printer = {
  async print(html, name, isWanted) {
    const { uri } = await printToFileAsync({ html, ...A4, margins });
    const sheet = new File(Paths.cache, `${name.replace(/[\\/:*?"<>|%]/g, ' ')}.pdf`);
    await new File(uri).move(sheet, { overwrite: true });
    if (isWanted()) await system.shareFile(sheet.uri, { title: name, mimeType: 'application/pdf' });
  },
};
