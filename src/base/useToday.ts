import { useSyncExternalStore } from 'react';
import { appVisits } from './AppVisits';
import { type Day, today } from './calendar';

/** The day, also for a page that stays open over midnight. */
export const useToday = (): Day => useSyncExternalStore(appVisits.subscribe, today, today);
