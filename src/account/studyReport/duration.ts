import { secondsToMinutesSeconds } from '@/base/time';

/** "2分5秒". */
export const renderTime = (seconds: number) => (seconds > 0 ? secondsToMinutesSeconds(seconds) : '0分钟');
