import { navigationRef } from '@/base/router';

/** Whether the page on top lies over another one. */
export const hasWayBack = () => navigationRef.isReady() && !!navigationRef.getRootState()?.index;
