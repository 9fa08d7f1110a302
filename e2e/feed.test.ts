import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const FEED = '/suite/organizations/harbor-pier/feed';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** The card of a post, in whichever list is in view. */
const findPost = (page: Page, text: string) =>
  page
    .locator('div')
    .filter({ has: page.getByText(text) })
    .filter({ has: button(page, 'Like') })
    .last();

test('one hashtag leads to the next, and back', async ({ page, data, signIn }) => {
  const [post] = data.activities;
  data.activities.push({ ...post!, id: 'both', text: 'Lost over lunch: #lostandfound #lunch', attachments: {} });
  await signIn('ben@example.com');
  await page.goto(`${FEED}/hashtag/lostandfound`);
  const title = page.getByRole('heading', { name: /^#/ });
  await expect(title.last()).toHaveText('#lostandfound');
  await findPost(page, 'Lost over lunch').getByText('#lunch').tap();
  await expect(title.last()).toHaveText('#lunch');
  await expect(page.getByText('Ich reserviere einen Tisch').last()).toBeVisible();
  await page.goBack();
  await expect(title.last()).toHaveText('#lostandfound');
});

test('a post that fails is not lost, even when its form was closed', async ({ page, signIn, connection, data }) => {
  await signIn('ben@example.com');
  await page.goto(FEED);
  await button(page, 'Create Post').tap();
  await page.getByLabel("What's on your mind?").fill('From the tunnel');
  await connection.lose();
  await button(page, 'Post').tap();
  await button(page, 'OK').tap();
  await connection.restore();

  let fail = () => {};
  await page.route('**/api/activities/v1.1', async (route) => {
    await new Promise<void>((resolve) => {
      fail = resolve;
    });
    await route.abort('internetdisconnected');
  });
  await button(page, 'Post').tap();
  await expect(button(page, 'Post')).toHaveAttribute('aria-busy', 'true');
  await page.getByRole('link', { name: 'Go back', exact: true }).last().tap();
  await expect(page.getByLabel("What's on your mind?")).toHaveCount(0);
  fail();
  await button(page, 'OK').tap();
  await page.unroute('**/api/activities/v1.1');
  await expect(page.getByLabel("What's on your mind?")).toHaveValue('From the tunnel');
  await button(page, 'Post').tap();
  await expect.poll(() => data.activities.at(-1)?.text).toBe('From the tunnel');
});

test('of the films in the feed the one in view plays', async ({ page, data, signIn }) => {
  const film = data.activities.find(({ attachments }) => attachments?.media?.[0]?.mime === 'video/webm')!;
  const now = Date.now();
  for (const [index, id] of ['one', 'two'].entries())
    data.activities.push({ ...film, id, text: `Film ${id}`, createDate: new Date(now - index).toISOString() });
  await signIn('ben@example.com');
  await page.goto(FEED);
  const countPlaying = () =>
    page.evaluate(() => [...document.querySelectorAll('video')].filter(({ paused }) => !paused).length);
  const isPlaying = (text: string) =>
    findPost(page, text)
      .locator('video')
      .evaluate((video: HTMLVideoElement) => !video.paused);

  await expect.poll(() => isPlaying('Film one')).toBe(true);
  expect(await countPlaying()).toBe(1);
  await findPost(page, 'Film two').locator('video').scrollIntoViewIfNeeded();
  await findPost(page, 'Hello everybody!').scrollIntoViewIfNeeded();
  await expect.poll(() => isPlaying('Film one')).toBe(false);
  expect(await countPlaying()).toBeLessThan(2);
});
