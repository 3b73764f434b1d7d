export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

/** What the phone's own system does for the app. */
export interface System {
  copyText(text: string): Promise<void>;
  /** Opens the share sheet for a file. */
  shareFile(path: string, options?: { title?: string; mimeType?: string }): Promise<void>;
  /** Opens a web, mail or phone address outside the app; fails for one that the system can't open. */
  openAddress(address: string): Promise<void>;
  /** The system's own message box; without buttons it has one that closes it. */
  alert(title: string, message?: string, buttons?: AlertButton[]): void;
  /** Whether a message box waits for its answer. */
  isAlertOpen(): boolean;
}
