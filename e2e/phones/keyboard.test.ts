import type { Phone } from '../../phoneSimulator/startPhone';
import { findNodeWithAncestors } from '../../phoneSimulator/views/findNodeWithAncestors';
import { getAccessibleName } from '../../phoneSimulator/views/findText';
import { getBox, getText, isInput, isScroller, type ViewNode } from '../../phoneSimulator/views/ViewNode';
import { expect, test } from './phoneJourney';
import { visitEachModal } from './visitEachModal';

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

test('on a phone held sideways the keyboard leaves room for a post, and its button comes after it', async ({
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
  // No iPhone that runs the app is smaller.
  small: { android: { width: 360, height: 640 }, ios: { width: 375, height: 667 } },
  usual: { android: { width: 390, height: 844 }, ios: { width: 390, height: 844 } },
};

for (const [name, size] of Object.entries(sizes))
  test(`on a ${name} phone, the field in use and the button of its form are in view in every dialog`, async ({
    start,
    data,
    system,
  }) => {
    test.setTimeout(600_000);
    const phone = await start({ email, screen: { size: size[system] } });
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

/** The big button at the foot of a form; the others are in the header, which the keyboard never reaches. */
const isFormButton = ({ props }: ViewNode) => props.width === '100%' && props.borderRadius === 20;

/** What there is no room for between the header and the keyboard: of the field, or of what stands below the form. */
function findHiddenParts(phone: Phone, fieldTag: number): string[] {
  const keyboard = phone.keyboard.getTop();
  return [...phone.views.walk()].flatMap((node) => {
    if (node.tag !== fieldTag && !isFormButton(node)) return [];
    const scroller = findNodeWithAncestors(phone.views.getRoots(), node.tag).findLast(
      (each) => each !== node && isScroller(each),
    );
    const page = scroller ? getBox(scroller) : { y: 0, height: keyboard };
    const { y, height } = getBox(node);
    const isInView = y >= page.y - 1 && y + height <= Math.min(page.y + page.height, keyboard) + 1;
    return isInView ? [] : [`${getText(node) || 'the field'} from ${y} to ${y + height}, keyboard at ${keyboard}`];
  });
}
