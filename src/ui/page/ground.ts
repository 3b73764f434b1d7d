import { linearGradient } from '../gradient';
import { hexAlpha } from '../theme';

const HIGHLIGHT = 'radial-gradient(100% 50% at 100% 0%, rgba(255,255,255,1) 0%, rgba(255,255,255,0) 100%)';

/** Fades the first colour out downwards into the second, with a light in the top right corner. */
export function groundOf(colors: readonly string[] = []): string {
  const [from = '', to = from] = colors.length > 0 ? colors : ['#D9F8F2', '#FFFFFF'];
  return `${HIGHLIGHT}, ${linearGradient([from, hexAlpha(to, 0)], 'bottom')}`;
}
