import type { Phone } from '../../phone/startPhone';
import { getBox } from '../../phone/views/ViewNode';
import { expect, test } from './phoneJourney';

const email = 'anna@example.com';
const link = 'workspace://suite/organizations/harbor-pier/feed';

test('the buttons below a post stand side by side whatever the language, and on its card however large the text', async ({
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
    expect(phone.views.findCutTexts()).not.toContain(texts[1]);

    const screen = { size: { width: 360, height: 640 }, fontScale: 2 };
    const phoneWithLargeText = await start({ email, device: { link, locale }, screen });
    for (const box of await getBoxes(phoneWithLargeText, texts)) expect(box.x + box.width).toBeLessThan(360 - 32);
  }
});

test.describe('with a server that knows no more than what is agreed', () => {
  test.use({ isPlain: true });

  test('a comment that was sent unheard is in the list, and in the field no longer', async ({ start, data }) => {
    const phone = await start({ email, device: { link: `${link}/activities/activity-1` } });
    await phone.type('Add a comment...', 'Who has the key?');
    phone.connection.isBreaking = true;
    await phone.tap('Send');
    await phone.settle();
    expect(phone.read()).toContain('[Who has the key?]');
    phone.connection.isOffline = false;
    // The list is read anew once the comment was found.
    await expect.poll(() => phone.read()).toMatch(/[^[]Who has the key\?(?!\])/);
    expect(phone.read()).not.toContain('[Who has the key?]');
    expect(data.activityReactions.filter((reaction) => reaction.data.text === 'Who has the key?')).toHaveLength(1);
    expect(phone.errors()).toEqual([]);
  });
});
