import type { Locator, Page, PageScreenshotOptions } from '@playwright/test';
import { box, fill, line, svg, text, within } from '../art/kit.ts';
import { FRAMES } from '../film/encode.ts';

export const SCREEN = { width: 375, height: 812 };

/** What a film shows of the screen: all of its width, and as much of its height as makes 16:9. */
const HEIGHT = Math.round((SCREEN.width * 9) / 16);
const CAPTION = 34;

/** The screen with a control in its middle, once nothing covers it, pages have slid in and pictures have loaded. */
export async function photograph(page: Page, target: Locator, options: PageScreenshotOptions) {
  await target.click({ trial: true });
  await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // Some pages never stand still, and a prompt to speak goes away after three seconds.
  const latest = Date.now() + 1500;
  let before: Buffer | undefined;
  let screen = await page.screenshot(options);
  while (!before?.equals(screen) && Date.now() < latest) {
    await page.waitForTimeout(300);
    before = screen;
    screen = await page.screenshot(options);
  }
  const place = await target.boundingBox({ timeout: 1000 });
  if (!place) throw new Error('What the picture is about has gone');
  return { place, screen: screen.toString('base64') };
}

interface Scene {
  caption: string;
  /** A data address. */
  screen: string;
  /** The middle of what matters. */
  x: number;
  y: number;
  isPressed: boolean;
}

/** Walks through the app like a pupil, and keeps each screen with what is pressed there. */
export class Camera {
  readonly page: Page;
  readonly scenes: Scene[] = [];

  constructor(page: Page) {
    this.page = page;
  }

  /** Shows a control, and presses it. */
  async press(caption: string, target: Locator): Promise<void> {
    await this.show(caption, target, true);
    await target.click();
  }

  async show(caption: string, target: Locator, isPressed = false): Promise<void> {
    const { place, screen } = await photograph(this.page, target, { type: 'jpeg', quality: 92 });
    this.scenes.push({
      caption,
      screen: `data:image/jpeg;base64,${screen}`,
      x: place.x + place.width / 2,
      y: place.y + place.height / 2,
      isPressed,
    });
  }

  /** A drawing for each moment of the film. */
  drawings(): string[] {
    let top = 0;
    return this.scenes.flatMap((scene) => {
      const from = top;
      top = Math.min(Math.max(scene.y - (HEIGHT - CAPTION) / 2, 0), SCREEN.height - HEIGHT);
      const seconds = 2.2 + scene.caption.length * 0.09;
      return Array.from({ length: Math.round(seconds * FRAMES) }, (_, i) =>
        drawScene(scene, from + (top - from) * ease((i / FRAMES - 0.4) / 0.7), seconds - i / FRAMES),
      );
    });
  }
}

const ease = (moment: number) => {
  const t = Math.min(Math.max(moment, 0), 1);
  return t * t * (3 - 2 * t);
};

/** @param left seconds until the next scene */
function drawScene({ caption, screen, x, y, isPressed }: Scene, top: number, left: number): string {
  const pulse = isPressed && left < 1 ? 1 - left : 0;
  const ring = `<circle cx="${x}" cy="${y - top}" r="${8 + pulse * 18}" fill="#16D0AE" fill-opacity="${(0.45 * (1 - pulse)).toFixed(2)}" stroke="#16D0AE" stroke-width="2" stroke-opacity="${(1 - pulse).toFixed(2)}"/>`;
  // The caption keeps clear of what matters.
  const strip = y - top > HEIGHT - CAPTION - 24 ? 0 : HEIGHT - CAPTION;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SCREEN.width} ${HEIGHT}">`,
    // A little wider than the film, whose edge would else be dark.
    `<image href="${screen}" x="-0.5" y="${(-top).toFixed(1)}" width="${SCREEN.width + 1}" height="${SCREEN.height}" preserveAspectRatio="none"/>`,
    pulse ? ring : '',
    fill(box(0, strip, SCREEN.width, CAPTION, 0), '#12352A', 0.88),
    text(SCREEN.width / 2, strip + CAPTION / 2 + 5.5, caption, { size: 15, color: '#FFFFFF', full: 0 }),
    '</svg>',
  ].join('');
}

const FRAME = { width: 415, height: 300, margin: 20 };

/** A part of the screen on a soft ground, for an article. It begins a little above what matters. */
export async function drawPart(page: Page, first: Locator): Promise<string> {
  const { place, screen } = await photograph(page, first, { type: 'png' });
  const { width, height, margin } = FRAME;
  const part = height - 2 * margin;
  const top = Math.min(Math.max(place.y - 12, 0), SCREEN.height - part);
  const image = `<image href="data:image/png;base64,${screen}" x="${margin}" y="${margin - top}" width="${SCREEN.width}" height="${SCREEN.height}"/>`;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">`,
    fill(box(0, 0, width, height, 0), '#DDF7EC'),
    fill(box(margin, margin + 2, SCREEN.width, part, 14), '#B4DCCB'),
    within(box(margin, margin, SCREEN.width, part, 14), image),
    '</svg>',
  ].join('');
}

/** Whole screens side by side. Around them nothing is drawn, so that they lie on a light page as well as on a dark one. */
export function drawScreens(screens: string[]): string {
  const { width, height } = SCREEN;
  const step = width + 28;
  const drawn = screens.map((screen, at) => {
    const edge = box(at * step + 1, 1, width - 2, height - 2, 32);
    const image = `<image href="data:image/png;base64,${screen}" x="${at * step}" width="${width}" height="${height}"/>`;
    return within(edge, image) + line(edge, '#B5C8BF', 1.5);
  });
  return svg(step * screens.length - 28, height, ...drawn);
}
