import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Alert, Linking } from 'react-native';
import { fileAddress } from './fileAddress';
import type { System } from './system.types';

export const system: System = {
  async copyText(text) {
    await setStringAsync(text);
  },
  shareFile: (path, { title, mimeType } = {}) =>
    shareAsync(fileAddress(path), { dialogTitle: title, mimeType }),
  openAddress: (address) => Linking.openURL(address),
  alert: (title, message, buttons) => Alert.alert(title, message, buttons),
};
