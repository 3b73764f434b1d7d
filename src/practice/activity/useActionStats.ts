import { useLoaded } from '@/base/useLoaded';
import type { Practice } from '../Practice';

/** For a report: the figures and records of the lesson's actions, one entry for each. */
export const useActionStats = (practice: Practice) => useLoaded(() => practice.getUserActionStats());
