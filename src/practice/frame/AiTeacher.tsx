import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { toast } from '@/ui/toast';
import type { AiExplainProps } from './AiExplain';

/** The AI teacher's panel, whose code comes when the first pupil asks. */
export function AiTeacher(props: AiExplainProps) {
  const [loaded, setLoaded] = useState<{ Panel: ComponentType<AiExplainProps> }>();
  const giveUp = useEffectEvent(() => {
    toast.sayFailed();
    props.onClose();
  });
  useEffect(() => {
    let isOpen = true;
    import('./AiExplain').then(
      ({ AiExplain }) => isOpen && setLoaded({ Panel: AiExplain }),
      (error) => {
        console.warn('The AI teacher could not be loaded:', error);
        if (isOpen) giveUp();
      },
    );
    return () => {
      isOpen = false;
    };
  }, []);
  return loaded && <loaded.Panel {...props} />;
}
