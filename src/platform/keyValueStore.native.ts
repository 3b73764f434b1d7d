import AsyncStorage from '@react-native-async-storage/async-storage';
import type { ListedStore } from './keyValueStore.types';

export const keyValueStore: ListedStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
};
