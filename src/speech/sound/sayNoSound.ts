import { toast } from '@/ui/toast';

/** For a sound that the pupil has asked for and that doesn't load. */
export const sayNoSound = () => toast.say('声音没有加载出来，请检查网络后重试', 2000);
