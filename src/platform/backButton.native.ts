import { BackHandler } from 'react-native';
import type { BackButton } from './backButton.types';

export const backButton: BackButton = {
  /** The navigators and the modal windows hear the phone's button by themselves. */
  handle: () => () => {},
  closes(close) {
    const button = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => button.remove();
  },
};
