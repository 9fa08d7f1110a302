import type { Phone } from '../../phoneSimulator/startPhone';
import { getBox } from '../../phoneSimulator/views/ViewNode';
import { expect, test } from './phoneJourney';

const email = 'anna@example.com';
const link = 'workspace://suite/organizations/harbor-pier/feed';

test('an administrator sees the buttons below a post side by side in every language, and inside the card with large text', async ({
  start,
}) => {
  const labels = { de: ['Gefällt mir', 'Kommentieren'], ru: ['Нравится', 'Комментировать'] };
  const getBoxes = async (phone: Phone, texts: string[]) =>
    Promise.all(texts.map(async (text) => getBox(await phone.find(text))));
  for (const [locale, texts] of Object.entries(labels)) {
    const phone = await start({ email, device: { link, locale } });
    const [like, comment] = await getBoxes(phone, texts);
    expect(comment?.x).toBeGreaterThan((like?.x ?? 0) + (like?.width ?? 0));
    expect(comment?.y).toBeCloseTo(like?.y ?? 0, 0);
    expect(phone.views.findTruncatedTexts()).not.toContain(texts[1]);

    const screen = { size: { width: 360, height: 640 }, fontScale: 2 };
    const phoneWithLargeText = await start({ email, device: { link, locale }, screen });
    for (const box of await getBoxes(phoneWithLargeText, texts)) expect(box.x + box.width).toBeLessThan(360 - 32);
  }
});

for (const isPlain of [false, true])
  test.describe(isPlain ? 'with a server that is limited to the documented API' : 'with the full mock server', () => {
    test.use({ isPlain });

    test('an administrator comments on a post once when the response is lost, and the input is cleared', async ({
      start,
      data,
    }) => {
      const count = (text: string) => data.activityReactions.filter((reaction) => reaction.data.text === text).length;
      const post = `${link}/activities/activity-1`;
      const phone = await start({ email, device: { link: post } });
      const sendWithLostResponse = async (text: string) => {
        await phone.type('Add a comment...', text);
        phone.connection.isBreaking = true;
        await phone.tap('Send');
        await phone.settle();
        expect(phone.read()).toContain(`[${text}]`);
      };
      await sendWithLostResponse('Who has the key?');
      phone.connection.isOffline = false;
      // The list is refetched, and now contains the comment.
      await expect.poll(() => phone.read()).toMatch(/[^[]Who has the key\?(?!\])/);
      expect(phone.read()).not.toContain('[Who has the key?]');
      expect(count('Who has the key?')).toBe(1);

      // If the user leaves the page after a lost response, returns offline and sends the comment again, it is saved
      // once.
      await sendWithLostResponse('It is mine.');
      phone.follow(link);
      await phone.settle();
      phone.follow(post);
      await phone.settle();
      expect(phone.read()).toContain('[It is mine.]');
      phone.connection.isOffline = false;
      await phone.tap('Send');
      await expect.poll(() => phone.read()).not.toContain('[It is mine.]');
      await phone.settle();
      expect(count('It is mine.')).toBe(1);
      expect(phone.errors()).toEqual([]);
    });

    test('an administrator changes a post after a lost response, and sees that the first version was published', async ({
      start,
      data,
    }) => {
      const phone = await start({ email, device: { link } });
      const text = "What's on your mind?";
      const posts = data.activities.length;
      const openForm = async () => {
        phone.follow(link);
        await phone.settle();
        await phone.tap('Create Post');
      };
      await openForm();
      await phone.type(text, 'Who wants tea?');
      phone.connection.isBreaking = true;
      await phone.tap('Post');
      await phone.answer('OK');
      phone.follow('workspace://suite/account');
      await phone.settle();
      await openForm();
      expect(phone.read()).toContain('The text you were writing has been restored. It may already be saved.');
      await phone.type(text, 'Who has the key?');
      phone.connection.isOffline = false;
      await phone.tap('Post');
      expect(phone.open.at(-1)?.text).toContain('It went through when you sent it before. Nothing was sent this time.');
      await phone.answer('OK');
      expect(data.activities.slice(posts)).toMatchObject([{ text: 'Who wants tea?' }]);

      await phone.tap('Post');
      await phone.settle();
      expect(data.activities.slice(posts)).toMatchObject([{ text: 'Who wants tea?' }, { text: 'Who has the key?' }]);
      expect(phone.errors()).toEqual([]);
    });

    test('an administrator corrects a text after a lost response, and the correction is saved from a reopened form', async ({
      start,
      data,
    }) => {
      const phone = await start({ email, device: { link } });
      const open = async (page: string, ...buttons: string[]) => {
        phone.follow(page);
        await phone.settle();
        for (const button of buttons) await phone.tap(button);
      };
      const correctAfterLostResponse = async (field: string, button: string, page: string, ...buttons: string[]) => {
        await open(page, ...buttons);
        await phone.type(field, 'Who wants te?');
        phone.connection.isBreaking = true;
        await phone.tap(button);
        await phone.answer('OK');
        await phone.type(field, 'Who wants tea?');
        await open('workspace://suite/account');
        phone.connection.isOffline = false;
        await open(page, ...buttons);
        expect(phone.read()).toContain('The text you were writing has been restored. It may already be saved.');
        await phone.tap(button);
        await phone.settle();
        expect(phone.open).toEqual([]);
      };
      const rooms = 'workspace://suite/organizations/harbor-pier/settings/rooms';
      await correctAfterLostResponse('Description', 'Save', rooms, 'More, Lighthouse', 'Edit');
      expect(data.rooms.find(({ title }) => title === 'Lighthouse')).toHaveProperty('description', 'Who wants tea?');
      expect(phone.errors()).toEqual([]);
    });
  });
