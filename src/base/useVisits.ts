import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** Something that a tab reads at every visit and lets go of when it is left. */
interface VisitedPart {
  show?(): unknown;
  hide(): void;
}

/** Tells the parts of a tab's page of each visit, since the page stays mounted between visits. The list of parts never changes. */
export function useVisits(...parts: VisitedPart[]) {
  const focused = useIsFocused();
  const [visited] = useState(parts);
  useEffect(() => {
    if (!focused) return;
    for (const part of visited) void part.show?.();
    return () => {
      for (const part of visited) part.hide();
    };
  }, [focused, visited]);
  return focused;
}
