import { useEffect, useMemo, useRef, useState } from 'react';
import { passageMapModel } from '@/net/models';
import { readPassageMap } from './passageMap';

/** The map of a text, and whether it is folded away: the pupil's last choice holds for every text. */
export function usePassageMap(map: string | undefined, sentences: number) {
  const nodes = useMemo(() => readPassageMap(map, sentences), [map, sentences]);
  const [isCollapsed, setCollapsed] = useState(() => passageMapModel.getValue('collapsed') === true);
  const isChosen = useRef(false);
  useEffect(() => {
    void passageMapModel.getData().then((record) => {
      if (typeof record?.collapsed === 'boolean' && !isChosen.current) setCollapsed(record.collapsed);
    });
  }, []);
  function toggle() {
    isChosen.current = true;
    setCollapsed(!isCollapsed);
    void passageMapModel.setData({ collapsed: !isCollapsed });
  }
  return { nodes, isCollapsed, toggle };
}
