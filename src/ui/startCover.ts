import { Store } from '@/base/Store';

/** Whether the start-up picture covers the app. Modal windows wait for it: they would lie over the picture. */
export const startCover = new Store(false);
