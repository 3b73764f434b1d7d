// What the guide shows of the app. Each story begins on the first page, with somebody signed in.
import type { Page } from '@playwright/test';
import type { Camera } from './camera.ts';

/**
 * A plain string matches any part of a name, so '单词学习，' finds a button whose name goes on after
 * the comma. Playwright refuses to click a locator that matches several elements, hence first().
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

interface FilmStory {
  file: string;
  title: string;
  /**
   * Handed to openApp, which resets the sandbox for this student before the walk begins.
   */
  student: 'sample' | 'apple';
  walk(camera: Camera, page: Page): Promise<void>;
}

/**
 * The order of calls is the order of scenes in the film. A press photographs the control before
 * clicking it, so its caption describes the screen as it was before the click. Longer captions
 * also keep their scene longer, at 0.09 seconds a character on top of 2.2.
 */
export const filmStories: FilmStory[] = [
  {
    file: 'lesson',
    title: '怎样上单词课',
    student: 'sample',
    async walk(camera, page) {
      await camera.press('点“学习”，课程按顺序排好了', tab(page, '学习'));
      await camera.press('从第一项“单词学习”开始', button(page, '单词学习，'));
      // Each press toggles one box, so the second picture already shows the first word changed.
      for (const word of ['banana', 'pear']) {
        await camera.press('已经认识的词，去掉勾就不用再学', page.getByRole('checkbox', { name: word }));
      }
      await camera.press('选好了，就开始', button(page, '开始单词学习'));
      const prompt = page.getByText(/轮到你了/);
      // The prompt must be there before the camera turns to it, as it comes only after the lesson
      // has started.
      await prompt.waitFor();
      await camera.show('听一遍示范，再大声读出来', prompt);
      const score = page.getByRole('status', { name: /^得分/ });
      await score.waitFor();
      // Shown before the next button is pressed, since that leads on from this word.
      await camera.show('读完马上看到得分', score);
      await camera.press('点“下一个”，继续往下学', button(page, '下一个'));
    },
  },
  {
    file: 'words',
    title: '每天背一点单词',
    student: 'sample',
    async walk(camera, page) {
      await camera.press('点“单词”，看今天要背多少', tab(page, '单词'));
      await camera.show('新学和复习分开计算', page.getByText('今日计划'));
      await camera.press('觉得多了或少了，点“修改”', button(page, /修改/));
      await camera.press('打开“学习计划”', button(page, /^学习计划/));
      // Counted from 0, so this is the second choice. It is only shown, and the plan stays as it
      // was.
      await camera.show('选一个每天学得完的数量', page.getByRole('radio').nth(1));
    },
  },
  {
    file: 'report',
    title: '打卡目标和学习日报',
    student: 'sample',
    async walk(camera, page) {
      await camera.press('点“我的”，往下看本周打卡', tab(page, '我的'));
      await camera.press('点这里，修改每天的学习目标', button(page, /^打卡目标/));
      await camera.press('选一个每天做得到的时长', page.getByRole('radio', { name: '30分钟' }));
      await camera.press('确定后，达到目标就自动打卡', button(page, '确定'));
      await camera.press('点“学习日报”，看昨天学了什么', button(page, '学习日报'));
      await camera.show('学了多久、练了什么，都在这里', page.getByText('词汇训练').first());
      // Without exact, longer texts that merely contain these two characters would match as well.
      await camera.press('“周报”里有一整周的变化', page.getByText('周报', { exact: true }));
      await camera.show('一周学了几天、多久，一看就知道', page.getByText('一周概览'));
    },
  },
  {
    file: 'weixin',
    title: '绑定家长微信',
    student: 'apple',
    async walk(camera, page) {
      await camera.press('点“我的”，再找“家长管理”', tab(page, '我的'));
      await camera.press('家长的微信在这里绑定', button(page, '家长管理'));
      const code = page.getByRole('img', { name: '微信登录二维码' });
      await code.waitFor();
      await camera.show('家长用微信扫一扫，并点允许', code);
      const done = page.getByText('您已完成微信账号绑定');
      await done.waitFor();
      // Waits until no alert is visible, so that a passing message doesn't end up in the last
      // picture. It also passes at once if there is none.
      await page.getByRole('alert').waitFor({ state: 'hidden' });
      await camera.show('绑定好了，以后随时能看孩子的学习', done);
    },
  },
];

/**
 * Unlike a film's walk, this one takes no pictures itself: it returns a locator, and the caller
 * photographs the screen around it.
 */
interface PictureStory {
  file: string;
  /** Leads to the screen, and names the uppermost thing that the picture shows. */
  walk(page: Page): Promise<ReturnType<Page['locator']>>;
}

const lessons: PictureStory = {
  file: 'study',
  async walk(page) {
    await tab(page, '学习').click();
    return button(page, '单词学习，');
  },
};

const score: PictureStory = {
  file: 'score',
  // Takes the way of the lesson film but leaves the words as they are ticked. It returns only when
  // the score is visible, so the picture can't catch the exercise still waiting for speech.
  async walk(page) {
    await tab(page, '学习').click();
    await button(page, '单词学习，').click();
    await button(page, '开始单词学习').click();
    const verdict = page.getByRole('status', { name: /^得分/ });
    await verdict.waitFor();
    return verdict;
  },
};

const pets: PictureStory = {
  file: 'pets',
  async walk(page) {
    await tab(page, '宠物').click();
    return button(page, '对话');
  },
};

/** The pages at the top of the README. */
export const readmeStories = [lessons, score, pets];

/**
 * The file names become .webp pictures, so words can be used here and for a film, whose files end
 * in .mp4 and .jpg. Lessons and score are the same stories as in the README, but here only a part
 * of the screen is cut out, beginning 12 units above the returned control where the screen allows
 * it.
 */
export const pictureStories: PictureStory[] = [
  lessons,
  score,
  {
    file: 'words',
    async walk(page) {
      await tab(page, '单词').click();
      return page.getByText('今日计划');
    },
  },
  {
    file: 'books',
    async walk(page) {
      await tab(page, '我的').click();
      return button(page, '生词本');
    },
  },
  {
    file: 'week',
    // Asks for the heading by its role, so the same words elsewhere on the page don't count.
    async walk(page) {
      await tab(page, '我的').click();
      return page.getByRole('heading', { name: '本周打卡' });
    },
  },
  {
    file: 'day',
    async walk(page) {
      await tab(page, '我的').click();
      await button(page, '学习日报').click();
      return page.getByText('昨日学习时长');
    },
  },
  {
    file: 'parent',
    // The locator returned is the top edge of the picture, so the settings above the parent's
    // entry are mostly cut off.
    async walk(page) {
      await tab(page, '我的').click();
      await button(page, '设置').click();
      return button(page, /^家长微信/);
    },
  },
];
