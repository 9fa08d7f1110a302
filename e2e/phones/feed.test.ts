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
