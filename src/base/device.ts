import { Dimensions } from 'react-native';
import { device } from '@/platform/device';

export const isIos = device.os === 'ios';
export const isAndroid = device.os === 'android';

/** The folding phone's outer screen is wider than high, and reports a window that its pages don't get. */
export const DUO_MODEL_ID = 'iPhone19,4';

export const isTablet = device.isTablet;

/** Read once at start: turning or resizing changes no size that a page has already computed. */
export const isLargeTablet = Dimensions.get('window').width >= 900 && device.modelId !== DUO_MODEL_ID;
