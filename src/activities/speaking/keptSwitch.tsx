import { createContext, type ReactNode, useContext, useState } from 'react';

const Switch = createContext<[isOn: boolean, set: (isOn: boolean) => void]>([false, () => {}]);

/** Around an activity with a switch that stays as the pupil has set it when another element is shown. */
export const WithSwitch = ({ children }: { children: ReactNode }) => (
  <Switch value={useState(false)}>{children}</Switch>
);

export function useKeptSwitch() {
  const [isOn, set] = useContext(Switch);
  return { isOn, toggle: () => set(!isOn) };
}
