import type { Printer } from './printer.types';

let last: HTMLIFrameElement | undefined;

/** A frame of its own: the window itself would print the whole app. Nobody sees it, and its page can run no scripts. */
function openFrame(html: string, name: string): Promise<Window | null> {
  const frame = document.createElement('iframe');
  frame.title = name;
  frame.ariaHidden = 'true';
  frame.sandbox.add('allow-same-origin', 'allow-modals');
  Object.assign(frame.style, { position: 'fixed', width: '0', height: '0', border: '0' });
  frame.srcdoc = html;
  // It stays until the next one comes: some browsers go on reading it after `print` has returned.
  last?.remove();
  last = frame;
  return new Promise((resolve) => {
    frame.onload = () => resolve(frame.contentWindow);
    document.body.append(frame);
  });
}

export const printer: Printer = {
  async print(html, name, isWanted) {
    const page = await openFrame(html, name);
    if (isWanted()) page?.print();
  },
};
