import { button, expect, heading, test } from './fixtures';
import { endRecording } from './lessons';

test.use({ signedIn: true });

/** Reading a photograph keeps a processor busy for seconds, and a busy machine for longer. */
const READING = { timeout: 30_000 };
test.describe.configure({ timeout: 120_000 });

test('a pupil photographs a word list, corrects it, and studies a word of it', async ({
  page,
  open,
  sandbox,
}) => {
  const press = (name: string) => button(page, name).click();
  await open('/word');
  await press('拍照导入');
  const chooser = page.waitForEvent('filechooser');
  await press('从相册选择');
  await press('同意');
  await (await chooser).setFiles('e2e/fixtures/words.jpg');
  await press('开始识别');
  await expect(page.getByText('已识别 3 词(上限 1000 词)').first()).toBeVisible(READING);
  await expect(page.getByLabel('tractor的中文')).toHaveValue('拖拉机');
  await page.getByLabel('horse的中文').fill('马');

  await page.getByLabel('标题').fill('第四单元');
  await page.goBack();
  await press('继续编辑');
  // The phone may end the app at any time.
  await open('/photobook');
  await expect(page.getByLabel('标题')).toHaveValue('第四单元');
  await sandbox.next({ method: 'POST', path: '/api/photobook/notebooks', status: 500 });
  await press('保存');
  await expect(page.getByText('没有保存成功，请检查网络后重试')).toBeVisible();
  await press('保存');
  await expect(heading(page, '第四单元')).toBeVisible();
  await expect(page.getByText('马')).toBeVisible();

  await press('学习');
  for (const word of ['sheep', 'tractor']) await page.getByRole('checkbox', { name: word }).click();
  await press('开始单词学习');
  await expect(page.getByRole('status', { name: /^得分/ })).toBeVisible();
  await press('下一个');
  await expect(heading(page, '统计报告')).toBeVisible();
  await expect(page.getByText('horse').last()).toBeVisible();
  await press('完成');

  await press('学习');
  await press('删除记录, 重新学习');
  await expect(page.getByRole('checkbox', { name: 'horse' })).toBeVisible();
});

test('a pupil photographs a text, corrects it, and reads it aloud after a leader', async ({
  page,
  open,
  sandbox,
}) => {
  const press = (name: string) => button(page, name).last().click();
  await open('/study');
  await press('拍照导入');
  await expect(page.getByText('A Rainy Sunday')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  await press('从相册选择');
  await press('同意');
  await (await chooser).setFiles('e2e/fixtures/text.jpg');
  await press('开始识别');
  await expect(page.getByLabel('标题')).toHaveValue('The Little Duck', READING);

  const sentences = page.getByLabel(/^第\d+句$/);
  await expect(sentences).toHaveCount(2);
  await sentences.last().fill('He swims with his mother.\nThey are happy.');
  await press('删除They are happy.');
  await press('保存');
  await expect(heading(page, 'The Little Duck')).toBeVisible();
  await press('循环播放');
  await expect
    .poll(() => page.evaluate(() => navigator.mediaSession.metadata?.title))
    .toBe('He swims with his mother.');
  await press('结束播放');
  await press('AI 老师');
  await press('重点词语');
  await expect(page.getByText('duck：n.鸭子')).toBeVisible();
  await press('完成');

  await press('AI 领读');
  await sandbox.speech({ score: 90 });
  await endRecording(page);
  await expect(page.getByRole('img', { name: '等级 S' })).toBeVisible();
  await sandbox.speech({ score: 90 });
  await endRecording(page);
  await expect(heading(page, '得分 90')).toBeVisible();
  await press('完成');
  await expect(heading(page, 'The Little Duck')).toBeVisible();
});
