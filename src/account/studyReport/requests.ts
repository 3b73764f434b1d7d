import type { Day } from '@/base/calendar';
import { apiClient } from '@/net/apiClient';
import type { DayRecords } from './dayRecord';

/** A pupil's study on each day of a range; days without study may be missing. */
export async function getReportData(usId: number, fromDay: Day, toDay: Day): Promise<DayRecords> {
  const days = { usId, fromDay, toDay };
  return (await apiClient.get<DayRecords>('/api/record/getUserPracticeReportOfDay', days)) ?? {};
}

/** The code that opens a page of the mini program, as a picture's address; null when there is none. */
export async function getMiniProgramCode(path: string): Promise<string | null> {
  const [page, scene = ''] = path.split('?');
  const code = await apiClient.post<{ format?: string; image?: string }>(
    '/api/officeaccount/generateQRCode',
    {
      scene,
      page,
      width: 240,
      checkPath: false,
      envVersion: 'release',
      isHyaline: false,
      autoColor: false,
      lineColor: { r: '0', g: '0', b: '0' },
    },
  );
  return code?.format && code.image ? `data:${code.format};base64,${code.image}` : null;
}
