import type { AlertButton, System } from '../system.types';

/** Keeps what the app asked of the system. */
export class ScriptedSystem implements System {
  copied: string[] = [];
  shared: string[] = [];
  opened: string[] = [];
  alerts: { title: string; message?: string; buttons: AlertButton[] }[] = [];
  /** Makes copying, sharing and opening fail. */
  fault?: Error;

  private keep = (list: string[]) => async (entry: string) => {
    if (this.fault) throw this.fault;
    list.push(entry);
  };
  copyText = this.keep(this.copied);
  shareFile = this.keep(this.shared);
  openAddress = this.keep(this.opened);
  alert = (title: string, message?: string, buttons: AlertButton[] = []) => {
    this.alerts.push({ title, message, buttons });
  };
  isAlertOpen = () => false;

  /** Presses a button of the latest alert, which goes away with it. */
  press(text: string) {
    const button = this.alerts.pop()?.buttons.find((candidate) => candidate.text === text);
    if (!button) throw new Error(`No alert offers ${text}`);
    button.onPress?.();
  }
}

export const system = new ScriptedSystem();
