import type { Phone } from '../../phoneSimulator/startPhone';
import { findNodeWithAncestors } from '../../phoneSimulator/views/findNodeWithAncestors';
import { getAccessibleName } from '../../phoneSimulator/views/findText';
import { getBox, getText, isInput, isScrollView, type ViewNode } from '../../phoneSimulator/views/ViewNode';
import { expect, test } from './phoneJourney';
import { visitEachModal } from './visitEachModal';

const email = 'anna@example.com';

async function getEdges(phone: Phone, text: string) {
  const { y, height } = getBox(await phone.find(text));
  return { top: y, bottom: y + height };
}

test('an administrator taps a field that the keyboard would cover, and it moves up with its helper text', async ({
  start,
}) => {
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

test('an administrator sees the formatting buttons right above the keyboard, and the text above them', async ({
  start,
}) => {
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

test('an administrator writes a post in landscape mode, and the keyboard covers only the button below the text', async ({
  start,
  data,
}) => {
  const device = { link: 'workspace://suite/organizations/harbor-pier/feed' };
  const phone = await start({ email, device, screen: { size: { width: 844, height: 390 } } });
  await phone.tap('Create Post');
  const field = await phone.find("What's on your mind?");
  expect(findHiddenParts(phone, field.tag)).toEqual([expect.stringMatching(/^Post /)]);
  await phone.type("What's on your mind?", 'Cake in the kitchen!');
  await phone.tap('Post');
  await expect.poll(() => data.activities.map(({ text }) => text)).toContain('Cake in the kitchen!');
});

const sizes = {
  // The size of the smallest iPhone that runs the app.
  small: { android: { width: 360, height: 640 }, ios: { width: 375, height: 667 } },
  regular: { android: { width: 390, height: 844 }, ios: { width: 390, height: 844 } },
};

for (const [name, size] of Object.entries(sizes))
  test(`an administrator sees the focused field and the submit button in every dialog on a ${name} phone`, async ({
    start,
    data,
    platform,
  }) => {
    test.setTimeout(600_000);
    const phone = await start({ email, screen: { size: size[platform] } });
    const hidden: string[] = [];
    let count = 0;
    await visitEachModal(phone, { data, email }, async (dialog, open) => {
      open();
      await phone.settle();
      for (const { tag } of [...phone.views.walk()].filter(isUsableField)) {
        const field = findInSight(phone, tag);
        if (!field) continue;
        count += 1;
        phone.views.focus(field);
        await phone.settle();
        for (const part of findHiddenParts(phone, tag))
          hidden.push(`${dialog}, in "${getAccessibleName(field)}": ${part}`);
      }
    });
    expect(count).toBeGreaterThan(100);
    expect(hidden).toEqual([]);
  });

const isUsableField = (node: ViewNode) => isInput(node) && node.props.editable !== false;

const findInSight = (phone: Phone, tag: number) => [...phone.views.walk()].find((node) => node.tag === tag);

/**
 * Whether a view is the submit button of a form. All other buttons are in the header, which the keyboard never covers.
 */
const isFormButton = ({ props }: ViewNode) => props.width === '100%' && props.borderRadius === 20;

/**
 * Returns the views that don't fit between the header and the keyboard: the field, or the submit button of its form.
 */
function findHiddenParts(phone: Phone, fieldTag: number): string[] {
  const keyboard = phone.keyboard.getTop();
  return [...phone.views.walk()].flatMap((node) => {
    if (node.tag !== fieldTag && !isFormButton(node)) return [];
    const scroller = findNodeWithAncestors(phone.views.getRoots(), node.tag).findLast(
      (each) => each !== node && isScrollView(each),
    );
    const page = scroller ? getBox(scroller) : { y: 0, height: keyboard };
    const { y, height } = getBox(node);
    const isInView = y >= page.y - 1 && y + height <= Math.min(page.y + page.height, keyboard) + 1;
    return isInView ? [] : [`${getText(node) || 'the field'} from ${y} to ${y + height}, keyboard at ${keyboard}`];
  });
}
