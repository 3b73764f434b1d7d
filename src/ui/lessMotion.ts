import { AccessibilityInfo } from 'react-native';

let isWanted = false;
const note = (value: boolean) => {
  isWanted = value;
};
void AccessibilityInfo.isReduceMotionEnabled().then(note, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

/** How long a motion takes, in milliseconds: none at all when the system is set to less motion. */
export const motionTime = (milliseconds: number) => (isWanted ? 0 : milliseconds);
