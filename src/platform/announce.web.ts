import type { Announce } from './announce.types';

let region: HTMLElement | undefined;

/** Browsers say what changes in a live region that was there before. */
function liveRegion(): HTMLElement {
  if (region) return region;
  region = document.createElement('div');
  region.ariaLive = 'polite';
  region.style.cssText =
    'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(region);
  return region;
}

export const announce: Announce = (text) => {
  const said = liveRegion();
  said.textContent = '';
  setTimeout(() => {
    said.textContent = text;
  }, 100);
};
