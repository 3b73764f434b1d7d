import { requireOptionalNativeModule } from 'expo';
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { DeviceType, deviceType, modelId, modelName, platformApiLevel } from 'expo-device';
import { Platform } from 'react-native';
import type { Device } from './device.types';

const installSource = requireOptionalNativeModule<{ installerPackage(): string | null }>('InstallSource');

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  // Only Apple has ids of this kind; Android's makers name the model itself.
  modelId: modelId ?? modelName ?? '',
  isTablet: deviceType === DeviceType.TABLET,
  versionName: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  installerPackage: () => installSource?.installerPackage() ?? null,
  apiLevel: platformApiLevel ?? 0,
  iosVersion: Platform.OS === 'ios' ? Number.parseInt(String(Platform.Version), 10) : 0,
};
