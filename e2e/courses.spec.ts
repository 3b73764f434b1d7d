import { expect, test } from './fixtures';

test.use({ signedIn: true });

test('a pupil makes the speaking course a plan, and opens its first talk', async ({
  page,
  open,
  sandbox,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).first();
  await open();
  await sandbox.next({ path: '/files/assets/course/talk.json', status: 503 });
  await button('练口语').click();
  await button('重试').click();
  await button('和 Rilo 去历险').click();
  await expect(page.getByText('Unit 4 Hello from the moon')).toBeVisible();
  await button('开始学习').click();
  await expect(button('和 Rilo 去历险 Unit 1 The lost puppy')).toBeVisible();
  await button(/^看图说一说，/).click();
  await expect(page.getByText('What can you see in the picture?')).toBeVisible();
});
