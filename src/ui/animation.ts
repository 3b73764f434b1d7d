import { Platform } from 'react-native';

/** Phones run transitions beside the script; a browser has no such driver and complains when asked for it. */
export const useNativeDriver = Platform.OS !== 'web';
