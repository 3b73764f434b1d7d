import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Alert, Linking } from 'react-native';
import { device } from './device';
import { fileAddress } from './fileAddress';
import type { System } from './system.types';

export const system: System = {
  async copyText(text) {
    await setStringAsync(text);
  },
  shareFile: (path, { title, mimeType } = {}) =>
    shareAsync(fileAddress(path), { dialogTitle: title, mimeType }),
  openAddress: (address) => Linking.openURL(address),
  // Android's own button would say "OK".
  alert: (title, message, buttons = [{ text: device.os === 'ios' ? '好' : '确定' }]) =>
    Alert.alert(title, message, buttons),
};
