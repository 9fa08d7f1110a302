import type { Phone } from '../../phone/startPhone';
import { getBox } from '../../phone/views/ViewNode';
import { expect, test } from './phoneJourney';

const email = 'anna@example.com';

async function getEdges(phone: Phone, text: string) {
  const { y, height } = getBox(await phone.find(text));
  return { top: y, bottom: y + height };
}

test('a field that the keyboard would cover moves up, with the text below it', async ({ start }) => {
  const device = { link: 'workspace://suite/account' };
  const phone = await start({ email, device, screen: { size: { width: 360, height: 640 } } });
  await phone.tap('Name, Phone Number, About');
  const helper = 'Any details such as age, occupation or city. Example: 23 y.o. designer from San Francisco.';
  const before = await getEdges(phone, helper);
  await phone.tap('About');
  const keyboard = phone.keyboard.getTop();
  expect(before.bottom).toBeGreaterThan(keyboard);
  expect((await getEdges(phone, helper)).bottom).toBeLessThanOrEqual(keyboard);
});

test('the buttons for a text sit on the keyboard, and the text above them', async ({ start }) => {
  const device = { link: 'workspace://suite/organizations/harbor-pier/settings/rooms' };
  const phone = await start({ email, device });
  await phone.tap('Add');
  await phone.tap('Description');
  const keyboard = phone.keyboard.getTop();
  const buttons = await getEdges(phone, 'Bold');
  expect(buttons.bottom).toBeLessThanOrEqual(keyboard);
  expect(buttons.bottom).toBeGreaterThan(keyboard - 16);
  expect((await getEdges(phone, 'Description')).bottom).toBeLessThanOrEqual(buttons.top);
});
