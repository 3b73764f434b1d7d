import { device } from './device';
import type { AlertButton } from './system.types';

interface Message {
  title: string;
  message: string;
  buttons: AlertButton[];
}

const waiting: Message[] = [];
let open: HTMLDialogElement | undefined;

/** The message box that a phone's system would show. One at a time: a further one waits until this is answered. */
export function showAlert(title: string, message = '', buttons: AlertButton[] = []) {
  waiting.push({
    title,
    message,
    buttons: buttons.length ? buttons : [{ text: device.os === 'ios' ? '好' : '确定' }],
  });
  if (!open) showNext();
}

export const isAlertOpen = () => !!open;

function showNext() {
  const next = waiting.shift();
  if (!next) return;
  ensureStyles();
  const { title, message, buttons } = next;
  const dialog = element('dialog', `alert alert-${device.os}`);
  const heading = element('h2', 'alert-title', title);
  const text = element('p', 'alert-message', message);
  const row = element('div', buttons.length > 2 ? 'alert-buttons alert-many' : 'alert-buttons');
  open = dialog;

  function answer(button: AlertButton) {
    dialog.close();
    dialog.remove();
    open = undefined;
    button.onPress?.();
    if (!open) showNext();
  }

  for (const button of buttons) {
    const control = element('button', `alert-${button.style ?? 'default'}`, button.text);
    control.type = 'button';
    control.onclick = () => answer(button);
    row.append(control);
  }
  dialog.oncancel = (event) => {
    event.preventDefault();
    const cancel = buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');
    if (cancel) answer(cancel);
  };

  heading.id = 'alert-title';
  text.id = 'alert-message';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', heading.id);
  dialog.setAttribute('aria-describedby', text.id);
  const box = element('div', 'alert-box');
  box.append(heading, text, row);
  dialog.append(box);
  document.body.append(dialog);
  // A modal dialog lies above everything in the page, holds the focus, and gives it back when it closes.
  dialog.showModal();
}

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, className: string, text = '') {
  const created = document.createElement(name);
  created.className = className;
  created.textContent = text;
  return created;
}

function ensureStyles() {
  if (document.getElementById('alert-styles')) return;
  const style = element('style', '', STYLES);
  style.id = 'alert-styles';
  document.head.append(style);
}

const STYLES = `
.alert { position: fixed; inset: 0; width: 100vw; height: 100vh; max-width: none; max-height: none; margin: 0; padding: 24px; box-sizing: border-box; border: 0; background: none; display: none; align-items: center; justify-content: center; }
.alert[open] { display: flex; }
.alert::backdrop { background: rgba(0, 0, 0, .4); }
.alert-box { display: flex; flex-direction: column; max-height: 100%; box-sizing: border-box; overflow: hidden; animation: alert-in .16s ease-out; }
.alert-title, .alert-message { margin: 0; white-space: pre-line; overflow-wrap: anywhere; }
.alert-title:empty, .alert-message:empty { display: none; }
.alert-message { overflow-y: auto; }
.alert button { font: inherit; border: 0; background: none; cursor: pointer; -webkit-tap-highlight-color: transparent; }
.alert button:focus-visible { outline: 2px solid currentColor; outline-offset: -4px; border-radius: 12px; }
@keyframes alert-in { from { opacity: 0; transform: scale(1.06); } }
@media (prefers-reduced-motion: reduce) { .alert-box { animation: none; } }

.alert-android { font: 400 14px/20px Roboto, 'Noto Sans SC', 'Noto Sans CJK SC', system-ui, sans-serif; color: #44474e; }
.alert-android .alert-box { min-width: min(280px, 100%); max-width: 400px; padding: 24px 24px 18px; border-radius: 28px; background: #fff; box-shadow: 0 8px 24px rgba(0, 0, 0, .2); }
.alert-android .alert-title { font-size: 22px; line-height: 30px; font-weight: 500; color: #1a1c1e; }
.alert-android .alert-message { margin-top: 12px; font-size: 15px; line-height: 23px; }
.alert-android .alert-buttons { display: flex; justify-content: flex-end; flex-wrap: wrap; gap: 4px; margin: 20px -8px 0 0; }
.alert-android button { min-width: 48px; min-height: 44px; padding: 10px 14px; border-radius: 22px; font-weight: 500; font-size: 15px; color: #00705c; }
.alert-android button:active { background: rgba(0, 112, 92, .12); }
.alert-android .alert-destructive { color: #b3261e; }

.alert-ios { font: 400 13px/18px -apple-system, 'PingFang SC', 'Noto Sans CJK SC', system-ui, sans-serif; color: #000; text-align: center; }
.alert-ios .alert-box { width: 272px; padding-top: 20px; border-radius: 14px; background: rgba(248, 248, 248, .96); }
.alert-ios .alert-title { padding: 0 16px; font-size: 17px; line-height: 22px; font-weight: 600; }
.alert-ios .alert-message { padding: 4px 16px 0; }
.alert-ios .alert-buttons { display: flex; margin-top: 20px; border-top: .5px solid rgba(60, 60, 67, .3); }
.alert-ios .alert-many { flex-direction: column; }
.alert-ios button { flex: 1 1 0; min-width: 0; min-height: 44px; padding: 10px 8px; font-size: 17px; line-height: 22px; color: #0070e0; }
.alert-ios button + button { border-left: .5px solid rgba(60, 60, 67, .3); }
.alert-ios .alert-many button + button { border-left: 0; border-top: .5px solid rgba(60, 60, 67, .3); }
.alert-ios button:active { background: rgba(0, 0, 0, .08); }
.alert-ios .alert-cancel { font-weight: 600; }
.alert-ios .alert-destructive { color: #e0271c; }
`;
