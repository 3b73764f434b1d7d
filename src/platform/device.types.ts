export interface Device {
  os: 'ios' | 'android';
  /** The maker's model id, such as "iPhone17,1". */
  modelId: string;
  isTablet: boolean;
  versionName: string;
  buildNumber: string;
  /** The store that installed the app; null on iOS and when nobody says. */
  installerPackage(): string | null;
  /** The Android API level; 0 on iOS. */
  apiLevel: number;
  /** The major version of iOS; 0 on Android. */
  iosVersion: number;
}
