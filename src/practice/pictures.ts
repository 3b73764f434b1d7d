import { TCB_BASE } from '@/base/settings';
import { fetchPicture } from '@/ui/Picture';

interface PrefetchedPicture {
  /** The picture's address, or "error". */
  tempFilePath: string;
  statusCode: number;
  errMsg: string;
}

/**
 * Fetches the pictures of the current word and its neighbours, so that a step shows its picture at once. `ending`
 * ("1.webp" or "2.webp") chooses among the pictures that a word has.
 */
export function getImgUrl(
  words: { base?: { pic?: string } }[],
  current: number,
  ending: string | undefined,
  onPicture: (index: number, picture: PrefetchedPicture) => void,
) {
  for (const index of [current - 1, current, current + 1]) {
    const pic = words[index]?.base?.pic;
    if (pic)
      void prefetch(TCB_BASE + pic.replace('.webp', ending ?? '.webp')).then((one) => onPicture(index, one));
  }
}

async function prefetch(address: string): Promise<PrefetchedPicture> {
  try {
    if (!(await fetchPicture(address))) throw new Error('prefetch:fail');
    return { tempFilePath: address, statusCode: 200, errMsg: 'prefetch:ok' };
  } catch (error) {
    console.warn('图片预加载失败:', address);
    return { tempFilePath: 'error', statusCode: 0, errMsg: (error as Error).message || 'prefetch:fail' };
  }
}
