import { setStringAsync } from 'expo-clipboard';
import { shareAsync } from 'expo-sharing';
import { Alert, Linking } from 'react-native';
import { device } from './device';
import { fileAddress } from './fileAddress';
import type { System } from './system.types';

const openAlerts = new Set<symbol>();

export const system: System = {
  async copyText(text) {
    await setStringAsync(text);
  },
  shareFile: (path, { title, mimeType } = {}) =>
    shareAsync(fileAddress(path), { dialogTitle: title, mimeType }),
  openAddress: (address) => Linking.openURL(address),
  // Android's own button would say "OK".
  alert(title, message, buttons = [{ text: device.os === 'ios' ? '好' : '确定' }]) {
    const box = Symbol();
    const close = () => openAlerts.delete(box);
    openAlerts.add(box);
    const answers = buttons.map(({ onPress, ...button }) => ({
      ...button,
      onPress() {
        close();
        onPress?.();
      },
    }));
    // Android takes a box away without an answer when the next one comes.
    Alert.alert(title, message, answers, { onDismiss: close });
  },
  isAlertOpen: () => openAlerts.size > 0,
};
