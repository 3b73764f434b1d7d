import type { ViewProps } from 'react-native';

/** For what lies under something else: screen readers leave it alone meanwhile, and so does a browser's Tab key. */
export const covered = (isCovered: boolean) => ({ 'aria-hidden': isCovered, inert: isCovered }) as ViewProps;
