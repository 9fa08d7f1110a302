/*
 * Drives the feed of one organization through a browser page, as members and as an administrator.
 * The tests prepare posts, comments and reactions directly in `data`, sign in, act on the page
 * through visible labels, and then check what the page shows, what `data` holds, or both. Records
 * have to be in `data` before the page that lists them is opened. Network failures and delays come
 * from intercepted routes, which must be in place before the tap or navigation that sends the
 * request.
 */
import type { Page, Route } from '@playwright/test';
import { expect, holdRequests, test } from './journey';
import { addComments, addLongPost } from './longLists';

const FEED = '/suite/organizations/harbor-pier/feed';

/**
 * The exact match keeps "Post" from also finding "Create Post". Playwright ignores `exact` when
 * the name is a regular expression, so /^More/ still matches longer names.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Finds the card of a post in the visible list. */
const findPost = (page: Page, text: string) =>
  page
    .locator('div')
    .filter({ has: page.getByText(text) })
    .filter({ has: button(page, 'Like') })
    .last();

/**
 * Opens the menu inside one card, but looks for the entry on the whole page, since the menu
 * needn't be a child of the card. If the same words occur elsewhere, `last()` takes the match that
 * comes latest in the document.
 */
async function choose(page: Page, post: ReturnType<typeof findPost>, action: string) {
  await post.getByRole('button', { name: 'More' }).tap();
  await page.getByText(action, { exact: true }).last().tap();
}

test('a member writes and edits a post, and an administrator likes, answers, pins and deletes it', async ({
  page,
  data,
  signIn,
  expectedErrors,
}) => {
  // The upload aborted below makes the browser report this network error, so the pattern has to be
  // registered before that.
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await test.step('the member writes a post with a link and a photo, whose first upload fails', async () => {
    await signIn('ben@example.com');
    await page.goto(FEED);
    await button(page, 'Create Post').tap();
    await expect(button(page, 'Post')).toBeDisabled();
    // The asterisks are markup for bold text. The finished card is found by "The boat is here",
    // without them.
    await page.getByLabel("What's on your mind?").fill('The **boat** is here: example.com/boats/amelie #boats');
    await expect(page.getByText('example.com boats amelie')).toBeVisible();

    // With `times: 1` only the first upload request is aborted. The retry further down gets
    // through without removing the route.
    await page.route('**/api/**/upload_url', (route) => route.abort('internetdisconnected'), { times: 1 });
    // The wait has to begin before the tap, because an event that fires earlier would be missed.
    // Awaiting it on this line would block forever, as nothing has opened the chooser yet.
    const fileChooser = page.waitForEvent('filechooser');
    await button(page, 'Choose Photo or Video').tap();
    // A screenshot is a real PNG, so the upload gets a valid image without a file on disk.
    const buffer = await page.screenshot();
    await (await fileChooser).setFiles({ name: 'boat.png', mimeType: 'image/png', buffer });
    // Photos replace the link preview.
    await expect(page.getByText('example.com boats amelie')).toHaveCount(0);
    await button(page, 'OK').tap();
    // A failed photo blocks publishing: the button is usable again only after the retry.
    await expect(button(page, 'Post')).toBeDisabled();
    await button(page, 'Retry, Photo 1').tap();
    await button(page, 'Post').tap();
    // `findPost` filters all divs, and the ancestors of a card pass both filters too. Its `last()`
    // picks the match that starts latest in the document, which is the innermost div holding both
    // the text and a Like button.
    await expect(findPost(page, 'The boat is here').getByRole('button', { name: 'Photo' })).toBeVisible();
  });
  // The new post is the last element of the array. Later steps reuse this very object, for its id,
  // its media and finally an identity check, so the steps can't be reordered or run alone.
  const activity = data.activities.at(-1);
  // The link data is stored along with the photo, although the form stopped showing the preview
  // once the photo was added.
  expect(activity?.attachments).toMatchObject({ og: { url: 'example.com/boats/amelie' }, media: [{ width: 780 }] });

  await test.step('an administrator likes the post, and mentions the author in a reply', async () => {
    // Ben's comment is written straight into the data, so the post already has one comment when
    // the administrator opens the feed.
    data.activityReactions.push({
      id: 'question',
      activityRef: activity?.id ?? '',
      type: 'comment',
      data: { text: 'Who comes along?' },
      userRef: 'user-ben',
      createDate: new Date().toISOString(),
    });
    await signIn('anna@example.com');
    await page.goto(FEED);
    const post = findPost(page, 'The boat is here');
    // `nth` counts from 0, so this is the second Like button on the page. The next check, which
    // looks inside the card, proves that it belongs to the new post.
    await button(page, 'Like').nth(1).tap();
    await expect(post.getByText('1 like')).toBeVisible();
    await post.getByText('1 comment').tap();
    await button(page, 'Reply').tap();
    const comment = page.getByLabel('Add a comment...');
    // The keyboard types into whatever has focus, so the field must have it first. Using `fill`
    // instead would replace the mention that Reply has put into the field.
    await expect(comment).toBeFocused();
    await page.keyboard.type('I do!');
    await button(page, 'Send').tap();
    await expect(page.getByText('Ben Carter I do!')).toBeVisible();
    await expect(page.getByText('2 comments').last()).toBeVisible();
    await expect
      .poll(() => data.activityReactions.at(-1))
      .toMatchObject({
        parentReactionRef: 'question',
        data: { text: '@user-ben I do!' },
      });
  });

  await test.step('the author edits the text, and the post keeps its photo', async () => {
    await signIn('ben@example.com');
    await page.goto(FEED);
    await choose(page, findPost(page, 'The boat is here'), 'Edit');
    await page.getByLabel("What's on your mind?").fill('The boat has left. #boats');
    await button(page, 'Save').tap();
    await expect(findPost(page, 'The boat has left.')).toBeVisible();
    expect(activity?.attachments?.media).toHaveLength(1);
  });

  await test.step('the administrator pins the post, and then deletes it', async () => {
    await signIn('anna@example.com');
    await page.goto(FEED);
    // A locator is evaluated again at each use, so it still finds the card after pinning has
    // changed the page.
    const post = findPost(page, 'The boat has left.');
    await choose(page, post, 'Pin');
    await expect(page.getByText('Pinned Post')).toHaveCount(2);
    await choose(page, post, 'Delete');
    await button(page, 'OK').tap();
    await expect(page.getByText('The boat has left.')).toHaveCount(0);
    // `includes` compares by identity, so this looks for the object taken from the array in the
    // first step.
    await expect.poll(() => data.activities.includes(activity!)).toBe(false);
  });
});

test('a member sees their new comment in full below 400 others', async ({ page, data, signIn }) => {
  await signIn('ben@example.com');
  await page.goto(addComments(data));
  await expect(page.getByText('No. 0.')).toBeVisible();
  // The second round starts from a list that already ends with an own comment, so it also covers
  // sending twice in a row.
  for (const own of ['The last word.', 'One more.']) {
    await page.getByLabel('Add a comment...').fill(own);
    await button(page, 'Send').tap();
    await expect(page.getByText(`Ben Carter ${own}`)).toBeInViewport({ ratio: 1 });
    // The Reply button is checked too, because the text alone could be in view while the rest of
    // the comment is cut off. A ratio of 1 means the whole element.
    await expect(page.getByRole('button', { name: 'Reply' }).last()).toBeInViewport({ ratio: 1 });
  }
});

test('an administrator scrolls to the end of 400 comments at once, and back up without jumps', async ({
  page,
  data,
  signIn,
}) => {
  await signIn('anna@example.com');
  await page.goto(addComments(data));
  // Throttling goes through the Chrome DevTools Protocol, so this test needs a Chromium browser. A
  // rate of 4 makes the processor four times slower, which gives late layout work a chance to
  // show.
  const slowPhone = await page.context().newCDPSession(page);
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Wheel events go to whatever is under the pointer, so the mouse has to be over the comments
  // before scrolling.
  await page.getByText('No. 0.').hover();
  await page.mouse.wheel(0, 1_000_000);
  await expect(page.getByText('No. 399.')).toBeInViewport({ ratio: 1 });

  // Visits every third comment from 390 up to 303, 30 in total, so that comments which were
  // skipped by the big jump come into view one after another.
  for (let index = 390; index > 300; index -= 3) {
    const read = page.getByText(`No. ${index}.`);
    // The box is null while the element isn't visible. The 0 used instead differs from the
    // expected 200, so the poll goes on.
    const getTop = async () => Math.round((await read.boundingBox())?.y ?? 0);
    const top = await getTop();
    // Scrolls by the distance that should put the comment at 200. With `top` at -160 the wheel
    // moves by -360, and the comment goes down 360 pixels to 200. If comments above it changed
    // height meanwhile, it would end up elsewhere.
    await page.mouse.wheel(0, top - 200);
    await expect.poll(getTop).toBe(200);
  }
});

// The count is part of the title, as Playwright requires unique titles within a file.
for (const count of [5, 25, 60])
  test(`the end of a long post doesn't move when ${count} comments load or a translation opens`, async ({
    page,
    data,
    signIn,
  }) => {
    const address = addLongPost(data);
    addComments(data, count);
    await signIn('ben@example.com');
    // Comments are held back from before the navigation until `respond()` is called, so the
    // position can be measured while the progress bar is still there.
    const respond = await holdRequests(page, '**/reactions?type=comment');
    const text = page.getByText('Zeile 60.').first();
    const getTop = async () => Math.round((await text.boundingBox())?.y ?? 0);
    await page.goto(address);
    await text.hover();
    await page.mouse.wheel(0, 1_000_000);
    await expect(page.getByRole('progressbar')).toBeInViewport();
    const top = await getTop();
    respond();
    await expect(page.getByText('No. 0.')).toBeAttached();
    // Compares once instead of polling, so a jump that is corrected a moment later isn't waited
    // out.
    expect(await getTop()).toBe(top);

    await page.getByText('See Translation').tap();
    await expect(page.getByText('(en)')).toBeAttached();
    expect(await getTop()).toBe(top);

    await page.goto(FEED);
    // The post has one comment more than `addComments` was asked for, so the label reads 6, 26 or
    // 61 comments.
    await page.getByText(`${count + 1} comments`).tap();
    // Opening a post through its comment count must lead to the first comment, although the long
    // text above would otherwise fill the screen.
    await expect(page.getByText('No. 0.')).toBeInViewport({ ratio: 1 });
  });

test('a member taps a hashtag in the posts of another hashtag, and returns to the first list', async ({
  page,
  data,
  signIn,
}) => {
  // A copy of an existing post supplies the remaining fields. Its new text carries both hashtags,
  // which puts it in both lists.
  const [post] = data.activities;
  data.activities.push({ ...post!, id: 'both', text: 'Lost over lunch: #lostandfound #lunch', attachments: {} });
  await signIn('ben@example.com');
  await page.goto(`${FEED}/hashtag/lostandfound`);
  // Matches headings that start with "#". Several can be in the document after moving from one
  // list to another, so the checks use the last one.
  const title = page.getByRole('heading', { name: /^#/ });
  await expect(title.last()).toHaveText('#lostandfound');
  await findPost(page, 'Lost over lunch').getByText('#lunch').tap();
  await expect(title.last()).toHaveText('#lunch');
  await expect(page.getByText('Ich reserviere einen Tisch').last()).toBeVisible();
  await page.goBack();
  await expect(title.last()).toHaveText('#lostandfound');
});

test('a post leaves the list of a hashtag when its author removes the hashtag', async ({ page, data, signIn }) => {
  // The copy belongs to Ben, because he edits it below.
  data.activities.push({
    ...data.activities[0]!,
    id: 'soup',
    userRef: 'user-ben',
    text: 'Soup! #lunch',
    attachments: {},
  });
  await signIn('ben@example.com');
  await page.goto(`${FEED}/hashtag/lunch`);
  await choose(page, findPost(page, 'Soup!'), 'Edit');
  await page.getByLabel("What's on your mind?").fill('Soup is gone.');
  await button(page, 'Save').tap();
  // Waiting for another post first makes the next check meaningful: a count of 0 would also hold
  // on a page that hasn't rendered its list.
  await expect(page.getByText('Welcome to the feed!')).toBeVisible();
  await expect(page.getByText('Soup')).toHaveCount(0);
});

test('a member can resend a post that failed after its form was closed', async ({ page, signIn, connection, data }) => {
  await signIn('ben@example.com');
  await page.goto(FEED);
  await button(page, 'Create Post').tap();
  await page.getByLabel("What's on your mind?").fill('From the tunnel');
  // The first attempt fails while the form is still open. The second one, further down, fails
  // after it was closed.
  await connection.lose();
  await button(page, 'Post').tap();
  await button(page, 'OK').tap();
  await connection.restore();

  // The promise runs its callback at once, so `fail` is the real resolver before the route can use
  // it. The empty function only satisfies the type checker.
  let fail = () => {};
  const hasFailed = new Promise<void>((resolve) => {
    fail = resolve;
  });
  // Holds the request until `fail()` is called and then aborts it, which leaves time to close the
  // form in between.
  await page.route('**/api/activities/v1.1', async (route) => {
    await hasFailed;
    await route.abort('internetdisconnected');
  });
  await button(page, 'Post').tap();
  // A busy button shows that sending has begun. Leaving earlier could close the form before there
  // is a request to fail.
  await expect(button(page, 'Post')).toHaveAttribute('aria-busy', 'true');
  await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
  await expect(page.getByLabel("What's on your mind?")).toHaveCount(0);
  fail();
  await button(page, 'OK').tap();
  // `hasFailed` stays resolved, so with the route in place the next attempt would be aborted
  // immediately.
  await page.unroute('**/api/activities/v1.1');
  await expect(page.getByLabel("What's on your mind?")).toHaveValue('From the tunnel');
  await button(page, 'Post').tap();
  await expect.poll(() => data.activities.at(-1)?.text).toBe('From the tunnel');
});

test('a member sends a post again while the first request hangs, and it is published once without an error', {
  tag: '@plain',
}, async ({ page, signIn, data, expectedErrors }) => {
  expectedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  const text = page.getByLabel("What's on your mind?");
  const write = async () => {
    await button(page, 'Create Post').tap();
    // The field must be empty in the second round too: a text whose request is still pending isn't
    // put back into a new form.
    await expect(text).toHaveValue('');
    await text.fill('Leaving now');
    await button(page, 'Post').tap();
  };
  await signIn('ben@example.com');
  await page.goto(FEED);
  // `resolve` itself is the route handler. It neither continues nor aborts, so the first request
  // hangs and its Route becomes the value of the promise. With `times: 1` the second request
  // passes normally.
  const hanging = new Promise<Route>((resolve) => page.route('**/api/activities/v1.1', resolve, { times: 1 }));
  await write();
  const route = await hanging;
  await page.getByRole('link', { name: 'Go Back', exact: true }).last().tap();
  await write();
  await expect(text).toHaveCount(0);

  // Listening starts before the abort. Awaiting the event afterwards ensures that the browser has
  // seen the failure before the checks that nothing changed.
  const failed = page.waitForEvent('requestfailed');
  await route.abort('internetdisconnected');
  await failed;
  await expect(page.getByText('Leaving now')).toHaveCount(1);
  await button(page, 'Create Post').tap();
  await expect(text).toHaveValue('');
  await expect(page.getByText('Something went wrong. Try again.')).toHaveCount(0);
  expect(data.activities.filter((activity) => activity.text === 'Leaving now')).toHaveLength(1);
});

test('a member scrolls through the feed, and only the videos of the visible post play', async ({
  page,
  data,
  signIn,
}) => {
  const film = data.activities.find(({ attachments }) => attachments?.media?.[0]?.mime === 'video/webm')!;
  const now = Date.now();
  // "Film one" gets the current time and "Film two" is a millisecond older, which fixes their
  // order by date. Each holds the same video twice, to show that all videos of a post play
  // together.
  for (const [index, id] of ['one', 'two'].entries())
    data.activities.push({
      ...film,
      id,
      text: `Film ${id}`,
      attachments: { media: [film.attachments!.media![0]!, film.attachments!.media![0]!] },
      createDate: new Date(now - index).toISOString(),
    });
  await signIn('ben@example.com');
  await page.goto(FEED);
  // Counts videos in the whole document, including one in the open viewer. This is why the last
  // check expects 1 and not 0.
  const countPlaying = () =>
    page.evaluate(() => [...document.querySelectorAll('video')].filter(({ paused }) => !paused).length);
  // The length check matters because `every` is true for an empty list, so a card without rendered
  // videos would count as playing.
  const isPlaying = (text: string) =>
    findPost(page, text)
      .locator('video')
      .evaluateAll((videos: HTMLVideoElement[]) => videos.length === 2 && videos.every(({ paused }) => !paused));

  await expect.poll(() => isPlaying('Film one')).toBe(true);
  await expect.poll(countPlaying).toBe(2);
  await findPost(page, 'Film two').locator('video').last().scrollIntoViewIfNeeded();
  await findPost(page, 'Hello everybody!').scrollIntoViewIfNeeded();
  await expect.poll(() => isPlaying('Film one')).toBe(false);
  // Allows at most the two videos of a single post, or none, depending on where scrolling stopped.
  await expect.poll(countPlaying).toBeLessThan(3);

  await findPost(page, 'Film one').getByLabel('Video').first().tap();
  await expect(button(page, 'Close')).toBeVisible();
  // The videos in the feed pause while the viewer is open.
  await expect.poll(countPlaying).toBe(1);
});

test('the back button closes a photo, a menu or a dialog, and the page stays open', async ({ page, signIn }) => {
  await signIn('anna@example.com');
  await page.goto(FEED);
  await button(page, 'Photo').first().tap();
  await expect(button(page, 'Close')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Close')).toBeHidden();

  await button(page, /^More/).first().tap();
  await page.getByRole('menuitem', { name: 'Delete' }).tap();
  // The dialog must be open before going back, or the step could act on the menu instead.
  await page.getByRole('dialog', { name: 'Delete Post' }).waitFor();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(findPost(page, 'Welcome to the feed!')).toBeVisible();
  // Each overlay took one step back to close, and the address is still that of the feed.
  await expect(page).toHaveURL(FEED);

  // Tap "Create Post" while the browser is still navigating back after the menu has closed.
  await button(page, /^More/).first().tap();
  // Runs inside the page, so the click follows in the close event itself. Separate Playwright
  // calls would leave time for the navigation to finish.
  await page.getByRole('dialog').evaluate((menu: HTMLDialogElement) => {
    menu.addEventListener('close', () => document.querySelector<HTMLElement>('[aria-label="Create Post"]')?.click());
    menu.close();
  });
  await expect(page.getByLabel("What's on your mind?")).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel("What's on your mind?")).toBeHidden();
  await expect(findPost(page, 'Welcome to the feed!')).toBeVisible();
});
