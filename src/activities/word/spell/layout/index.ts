import type { InputMode, Size } from '@/practice/typing';
import { ms, s } from '@/ui/theme';
import type { SpellMode } from '../word';
import { profileOf, type SpellLayoutProfile } from './profiles';
import { type Device, type LayoutName, layoutOf } from './screen';

export interface Surroundings {
  device: Device;
  window: Size;
  /** What the system keeps for itself at the sides. */
  sideInset: number;
  /** The page's own box. */
  container: Size;
  /** The window without what a keyboard took from it. */
  stable: Size;
  isKeyboardUp: boolean;
}

export interface Asked {
  mode: InputMode;
  prompt: SpellMode;
  answerLength: number;
  /** How many letter tiles the word has. */
  letters: number;
}

/** Heights as the page was last drawn; 0 before that. */
export interface Measured {
  /** The contents of the part that scrolls. */
  content: number;
  /** The line to type on. Only the folding phone's pages need its height. */
  answerArea: number;
}

interface SpellLayout {
  name: LayoutName;
  /** One design unit of the folding phone's outer screen; elsewhere lengths go through `s`. */
  unit: (size: number) => number;
  contentWidth: number;
  picture: Size;
  card: { width: number; height: number };
  /** The height of an example on a phone; a longer one scrolls. */
  example: number;
  /** The line to type on, on the folding phone. */
  line: { least: number; most?: number; paddingTop: number };
  /** The rows that the word takes as letters to choose. */
  letterRows: number;
  /** The font size of the text field. */
  font: number;
  /** The font size of an answer that the page draws itself, by the answer's length. */
  drawnFont(length: number): number;
  toolbar: Toolbar;
}

interface Toolbar {
  isNarrow: boolean;
  gap: number;
  /** The width of a button, by its weight. */
  widthOf(weight: number): number;
}

/** The height of the paper to write on. */
const writingBoxHeight = (prompt: SpellMode) => s(prompt === 'context' ? 198 : 154);

/** All sizes of the spelling page. */
export function spellLayout(around: Surroundings, asked: Asked, measured: Measured): SpellLayout {
  const { device, window, container } = around;
  const name = layoutOf(window, device);
  const isSystem = asked.mode === 'keyboard' && device.isIos;
  const profile = profileOf(asked.mode, device.isTablet, isSystem);
  const usable = Math.max(1, window.width - 2 * around.sideInset);
  const share = name === 'turnedTablet' ? 704 / 929 : 35 / 48;
  const contentWidth = device.isTablet ? usable * share : 0.86 * container.width;
  const toolbar = toolbarIn(contentWidth);
  const letterRows = Math.ceil(
    asked.letters / (device.isTablet ? Math.floor((contentWidth - s(13)) / s(55)) : 7),
  );

  const box = asked.mode === 'handwriting' ? writingBoxHeight(asked.prompt) : undefined;
  const tools = s(toolbar.isNarrow ? 132 : 80);
  const budget = box && measured.content ? Math.max(s(56), measured.content - box - tools - s(36)) : Infinity;
  const given: Given = {
    ...around,
    ...asked,
    name,
    profile,
    contentWidth,
    letterRows,
    budget,
    content: measured.content,
  };
  const picture = pictureSize(given);
  const line = answerLineMetrics(given, name === 'compact' && isSystem ? measured.answerArea : 0, box);
  const unit = (size: number) =>
    name === 'compact' && device.isOuter ? (size * Math.min(window.width, window.height)) / 375 : s(size);

  const least = line.fontCap <= profile.fitMin ? ms(12) : profile.fitMin;
  const fitFor = (length: number, width = contentWidth) =>
    Math.max(least, Math.min(profile.fitMax, width / (Math.max(length, 1) * 0.62)));
  const textWidth = box ? Math.max(1, contentWidth - 2 * s(24)) : contentWidth;
  const isFitted = isSystem || name === 'turnedTablet';
  return {
    name,
    unit,
    contentWidth,
    letterRows,
    picture,
    toolbar,
    line,
    card: cardSize(given, picture),
    example: Math.max(s(asked.mode === 'letters' ? 120 : 76), promptRoom(given)),
    font: Math.min(isFitted ? fitFor(asked.answerLength, textWidth) : ms(30), line.fontCap),
    drawnFont(length) {
      if (isFitted) return Math.min(fitFor(length), line.fontCap);
      const fitted = (0.7 * container.width) / (Math.max(length, 1) * 0.6);
      return device.isTablet ? Math.max(ms(28), Math.min(ms(50), fitted)) : ms(30);
    },
  };
}

interface Given extends Surroundings, Asked {
  name: LayoutName;
  profile: SpellLayoutProfile;
  contentWidth: number;
  letterRows: number;
  /** The height that pen and tools leave for the picture. */
  budget: number;
  content: number;
}

const wide = (width: number, ratio = 35 / 19): Size => ({ width, height: width / ratio });

/** What the answer leaves a picture or an example on a phone. A keyboard takes most of a small one. */
function promptRoom({ mode, content, letterRows }: Given) {
  const answer = mode === 'letters' ? s(155) + letterRows * s(108) : s(170);
  return content ? Math.max(s(76), content - answer) : Infinity;
}

function pictureSize(given: Given): Size {
  const { mode, name, window, device, stable, contentWidth, budget, content } = given;
  if (mode === 'letters') return name === 'compact' ? compactPicture(given) : panelPicture(given);
  if (mode === 'handwriting') {
    const width = Math.min((window.width * 340) / 929, contentWidth);
    const height = Math.min((width * 169) / 300, budget);
    return { width: (height * 300) / 169, height };
  }
  if (name === 'tablet') {
    const room = given.isKeyboardUp && content ? Math.max(s(76), content - s(170)) : Infinity;
    return wide(Math.min(panelPicture(given).width, (room * 355) / 200), 355 / 200);
  }
  if (name === 'phone') {
    const most = device.isIos ? 0.2 * stable.height : 0.49 * window.width;
    return wide((Math.min(most, promptRoom(given)) * 35) / 19);
  }
  const room = content ? Math.max(1, content - compactLines) : Infinity;
  const height = Math.min(stable.height * (device.isOuter ? 0.15 : 0.18), room);
  return wide(Math.min((height * 35) / 19, stable.width * 0.86));
}

/** What the answer and the right one below it take on the folding phone. */
const compactLines = 1.5 * ms(30) + 1.5 * ms(20) + 24;

function panelPicture(given: Given): Size {
  const { name, window, device, contentWidth } = given;
  const most = {
    turnedTablet: Math.min(s(335), (window.height * 0.27 * 355) / 200),
    tablet: s(355),
    phone: s(300),
    compact: s(300),
  };
  const width = Math.min(device.isTablet ? contentWidth : window.width - s(40), most[name]);
  if (device.isTablet) return { width, height: (width * 200) / 355 };
  return { width, height: Math.min(s(169), promptRoom(given)) };
}

function compactPicture({ device, stable }: Given): Size {
  const height = stable.height * (device.isOuter ? 0.2 : 0.23);
  return wide(Math.min((height * 35) / 19, stable.width * 0.86));
}

function cardSize(
  { name, mode, window, device, container, contentWidth, stable, content }: Given,
  picture: Size,
): Size {
  const width = device.isTablet
    ? contentWidth
    : Math.max(1, Math.min(container.width - 2 * s(20), window.width));
  const share = (part: number) => ({ width, height: stable.height * part });
  if (name === 'compact') {
    const { height } = share(device.isOuter ? 0.2 : 0.23);
    const room = mode !== 'letters' && content ? Math.max(1, content - compactLines) : Infinity;
    return { width, height: Math.min(height, room) };
  }
  if (mode === 'letters') return share(0.28);
  return { width, height: Math.min(stable.height * 0.22, picture.height) };
}

/** On the folding phone the line gives way to what stands around it, and its text with it. */
function answerLineMetrics({ profile }: Given, area: number, box?: number) {
  const { lineMin, padTop } = profile;
  if (box || !area) return { least: box ?? lineMin, paddingTop: padTop, fontCap: Infinity };
  const most = Math.max(s(36), area - Math.ceil(1.5 * ms(20)) - s(6));
  const fontCap = Math.max(ms(16), (most - 2 * s(4)) / 1.45);
  return { least: Math.min(lineMin, most), most, paddingTop: 0, fontCap };
}

/** The weights of the eight tools of handwriting, together. */
const WEIGHTS = 8.45;

function toolbarIn(width: number): Toolbar {
  const isNarrow = width < s(620);
  const gap = s(isNarrow ? 8 : 12);
  return {
    isNarrow,
    gap,
    widthOf: (weight) =>
      Math.floor(isNarrow ? (width - 3 * gap) / 4 : (Math.max(1, width - 7 * gap) * weight) / WEIGHTS),
  };
}

export type { LayoutName } from './screen';
