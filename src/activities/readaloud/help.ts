import { createContext, useContext } from 'react';

/** Whether a sentence's Chinese and its notes are shown, and how to change that. */
export const HelpContext = createContext<[isShown: boolean, show: (isShown: boolean) => void]>([
  false,
  () => {},
]);

/** The pupil's choice, which holds for all sentences of the activity. */
export const useHelp = () => useContext(HelpContext);
