/**
 * Photographs and films the app for its own study guide (`sandbox/static/assets/help`) and for the README:
 *
 *   npx node tools/help/make.ts [filter]   only what has the text in its name; "readme" is the README's picture
 *
 * It shows the browser build in dist/web, as `npm test` leaves it, and needs Chromium and Debian's package ffmpeg.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { keepSession, launch, signIn, startSandbox } from '../../e2e/support.ts';
import { otter } from '../art/app/otter.ts';
import { dot, fill, put, svg, text } from '../art/kit.ts';
import { draw, encodeFilm } from '../film/encode.ts';
import { Camera, drawPart, drawScreens, photograph, SCREEN } from './camera.ts';
import { filmStories, pictureStories, readmeStories } from './stories.ts';

/**
 * The browser build is served here, and the sandbox takes the next port, so both must be free.
 */
const PORT = 18_391;
const files = join(import.meta.dirname, '../../sandbox/static');
const target = (name: string) => join(files, 'assets/help', name);
const filter = process.argv[2] ?? '';
/**
 * An empty filter is part of every name, so without an argument everything is made. A name such as
 * words selects both a picture and a film.
 */
const wanted = ({ file }: { file: string }) => file.includes(filter);

const server = spawn('node', ['tools/serve.mjs', 'dist/web', String(PORT)], { stdio: 'ignore' });
/**
 * The try below hasn't begun yet, so a sandbox that fails to start must stop the file server here,
 * or it would go on running.
 */
const { sandbox, end } = await startSandbox(PORT + 1, `http://127.0.0.1:${PORT}/`).catch((error) => {
  server.kill();
  throw error;
});
const browser = await launch(sandbox, 'apple.wav');
mkdirSync(target(''), { recursive: true });

try {
  for (const { file, walk } of pictureStories.filter(wanted)) {
    // Each story gets its own page and browser context, so what one leaves in the browser can't
    // show up in the next.
    const page = await openApp('sample');
    const picture = sharp(draw(await drawPart(page, await walk(page))));
    await picture.webp({ quality: 82 }).toFile(target(`${file}.webp`));
    await page.context().close();
    console.log(`${file}.webp`);
  }
  if (wanted({ file: 'readme' })) {
    const screens: string[] = [];
    for (const { walk } of readmeStories) {
      const page = await openApp('sample');
      // Only the bare base64 text is kept, as drawScreens puts the data prefix before it.
      screens.push((await photograph(page, await walk(page), { type: 'png' })).screen);
      await page.context().close();
    }
    // Three screens with their gaps are 1181 units wide. They are drawn at 2400 pixels and then
    // reduced to 1320, which smooths the small text.
    const picture = sharp(draw(drawScreens(screens), 2400)).resize(1320);
    await picture.webp({ quality: 85 }).toFile(join(import.meta.dirname, '../../docs/app.webp'));
    console.log('docs/app.webp');
  }
  for (const { file, title, student, walk } of filmStories.filter(wanted)) {
    const page = await openApp(student);
    const camera = new Camera(page);
    await walk(camera, page);
    await page.context().close();
    // The camera holds its screens as data addresses, so the drawings no longer need the page that
    // was just closed.
    const drawings = camera.drawings();
    // The closing sound begins 20 pictures, about 1.3 seconds, before the end: 320 drawings give
    // 20,000 ms. The 15 must equal FRAMES, the rate encodeFilm uses here because no size is
    // passed.
    const start = ((drawings.length - 20) / 15) * 1000;
    encodeFilm(target(`${file}.mp4`), drawings, [{ file: join(files, 'assets/sucess.m4a'), start }]);
    const poster = sharp(draw(drawPoster(title))).jpeg({ quality: 84, mozjpeg: true });
    writeFileSync(target(`${file}.jpg`), await poster.toBuffer());
    console.log(`${file}.mp4: ${drawings.length} pictures`);
  }
} finally {
  // Reached after a failed story too, so neither the browser nor the servers outlive the run.
  await browser.close();
  server.kill();
  end();
}

/** The first page of the app on a phone, with somebody signed in. */
async function openApp(student: string): Promise<Page> {
  // The name sample stands for the sandbox's default and is passed as undefined; other students go
  // by name.
  await sandbox.reset(student === 'sample' ? undefined : student);
  const context = await browser.newContext({
    viewport: SCREEN,
    deviceScaleFactor: 2,
    locale: 'zh-CN',
    permissions: ['microphone'],
  });
  const page = await context.newPage();
  // An init script runs before the page's own scripts, so it must be added before goto for the app
  // to start with these values.
  await page.addInitScript(keepSession, {
    ...(await signIn(sandbox)),
    'qz-ai-consent': { v: 1, at: 0 },
    'stand-in.wechat': { delay: 1800, who: 'parent' },
  });
  await page.goto(`http://127.0.0.1:${PORT}/`);
  // The start picture covers the tabs for a while.
  await page.getByRole('tab', { name: '我的' }).click({ trial: true });
  return page;
}

/**
 * Has the 864 pixels that draw uses by default, in 16:9 like the film it stands for.
 */
function drawPoster(title: string): string {
  return svg(
    864,
    486,
    fill('M0 0H864V486H0Z', '#DDF7EC'),
    dot(60, 440, 170, '#C9F1E0') + dot(800, 60, 150, '#C9F1E0'),
    text(56, 110, title, { size: 56, color: '#12754A', anchor: 'start', full: 0 }),
    text(58, 164, '用户操作指南', { size: 28, color: '#5E7A6C', anchor: 'start', full: 0 }),
    put(otter({ mood: 'happy', left: 100, right: 20 }), { x: 712, y: 470, scale: 1.2 }),
  );
}
