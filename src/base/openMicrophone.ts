import { Store } from './Store';

/** Whether the microphone records. What the phone says by itself meanwhile would be recorded, too. */
export const openMicrophone = new Store(false);
