import { button, expect, test } from './fixtures';

test.use({ signedIn: true });

test('a pupil makes the speaking course a plan, and opens its first talk', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await sandbox.next({ path: '/files/assets/course/talk.json', status: 503 });
  await button(page, '练口语').click();
  await button(page, '重试').click();
  await button(page, '和 Rilo 去历险').click();
  await expect(page.getByText('Unit 4 Hello from the moon')).toBeVisible();
  await button(page, '开始学习').click();
  await expect(button(page, '和 Rilo 去历险 Unit 1 The lost puppy')).toBeVisible();
  await button(page, /^看图说一说，/)
    .first()
    .click();
  await expect(page.getByText('What can you see in the picture?')).toBeVisible();
});
