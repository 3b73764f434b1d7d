import { lazyPanel } from './lazyPanel';

/** The AI teacher's panel, whose code comes when the first pupil asks. */
export const AiTeacher = lazyPanel(async () => (await import('./AiExplain')).AiExplain);
