/** Pixels of the longer side of a photograph that is sent for recognition. */
export const COMPRESS_LONG_SIDE = 1200;
/** From 0 to 1. */
export const COMPRESS_QUALITY = 0.85;
/** Photographs from the album at a time. */
export const PICK_MAX = 9;
/** Characters of the title of what is made of them. */
export const TITLE_MAX = 32;

export const buildPhotoCloudPath = (usId: number, time: number, random: string): string =>
  `photobook/${usId}/${time}_${random.replace(/[^A-Za-z0-9]/g, '')}.jpg`;

/** Recognition wants the path of a stored photograph with a slash in front. */
export const recognizePicPath = (objectName: string): string => `/${objectName}`;

export const recognizeProgressText = (picture: number, count: number): string =>
  count > 1 ? `正在识别第 ${picture}/${count} 张` : '正在识别中';

/** What became of several pictures; `failed` are the numbers of those without a result. */
export function batchResultText(count: number, failed: number[], summary: string): string {
  if (failed.length >= count) return `${count} 张都没有识别成功,请重试`;
  return failed.length ? `第 ${failed.join('、')} 张识别失败,其余已识别:${summary}` : summary;
}

/** How far to scroll so that a field ends above what covers the bottom of its view: a keyboard and a bar. */
export const keyboardScrollDelta = (
  fieldEnd: number,
  viewHeight: number,
  keyboard: number,
  bar: number,
  margin = 12,
): number => Math.max(0, Math.ceil(fieldEnd - (viewHeight - keyboard - bar - margin)));

export function fitLongSide(width: number, height: number, longSide = COMPRESS_LONG_SIDE) {
  const factor = Math.min(1, longSide / Math.max(width, height));
  return factor === 1
    ? { width, height }
    : { width: Math.round(width * factor), height: Math.round(height * factor) };
}

/** "2024-03-05" as "2024.3.5"; any other text stays. */
export const formatNotebookDate = (date?: string | null): string =>
  (date ?? '').replace(
    /^(\d{4})-(\d{1,2})-(\d{1,2})$/,
    (_, year, month, day) => `${year}.${Number(month)}.${Number(day)}`,
  );
