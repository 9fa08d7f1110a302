/*
 * Browser tests of the settings where an administrator manages desks. They cover the life of one
 * desk from creation to deletion, and lists so long that only a part of them is rendered. The
 * tests for long lists change `data` before they open the page, then scroll and search, and check
 * which rows exist and where they are. The first test also compares the stored record after each
 * change on the screen.
 */
import { expect, tapButton, tapMenuItem, test } from './journey';
import { addDesks } from './longLists';

test('an administrator creates a desk, turns it into an office, and deletes it', async ({ page, data, signIn }) => {
  await signIn('anna@example.com');
  // Searches again on each call, so every check sees the current record.
  const findDesk = () => data.desks.find(({ title }) => title === 'Anchor');
  await page.goto('/suite/organizations/harbor-pier/settings/desks');

  await tapButton(page, 'Add');
  await page.getByLabel('Name').fill('Anchor');
  // A capacity has to be a whole number, so "2,5" is refused, while the price below accepts a
  // decimal comma.
  await page.getByLabel('Seating Capacity').fill('2,5');
  await tapButton(page, 'Create');
  await expect(page.getByText('Type a Seating Capacity.')).toBeVisible();
  await page.getByLabel('Seating Capacity').fill('3');
  await page.getByRole('switch', { name: 'Credits' }).tap();
  await page.getByLabel('Price, €/seat').fill('12,5');
  await tapButton(page, 'Create');
  await expect(page.getByText('€12.50')).toBeVisible();
  expect(findDesk()).toMatchObject({ seats: 3, type: 'hotDesk', isCreditsEnabled: false, isDayPassesEnabled: true });

  // The new desk is the first one in the list.
  await tapMenuItem(page, 'Edit');
  await page.getByLabel('Type').selectOption({ label: 'Office' });
  // An office has no price per seat. Saving the new type also turns `isMoneyEnabled` off, although
  // no switch was tapped.
  await expect(page.getByRole('switch', { name: 'Money' })).toHaveCount(0);
  await tapButton(page, 'Save');
  await expect(page.getByText('€12.50')).toHaveCount(0);
  expect(findDesk()).toMatchObject({ type: 'office', isMoneyEnabled: false });

  await tapMenuItem(page, 'Delete');
  await tapButton(page, 'OK');
  await expect(page.getByText('Anchor')).toHaveCount(0);
  // Deletion only marks the record, which is why it can still be found by its title.
  expect(findDesk()).toHaveProperty('deleteDate');
});

test('an administrator finds one of 600 desks, and only the desks near the viewport are rendered', async ({
  page,
  data,
  signIn,
}) => {
  const [desk] = data.desks;
  // Titles count from 1 and ids from 0, so "Desk 437" has the id `desk-436`, which the address at
  // the end of the test shows.
  data.desks = Array.from({ length: 600 }, (_, index) => ({
    ...desk!,
    id: `desk-${index}`,
    title: `Desk ${index + 1}`,
  }));
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/settings/desks');
  const drawn = page.getByText(/^Desk \d+$/);
  const firstMenu = page.getByRole('button', { name: /^More/ }).first();

  await expect(drawn.first()).toHaveText('Desk 1');
  // Scrolling doesn't unmount the row that has the keyboard focus.
  await firstMenu.focus();
  await drawn.first().hover();
  // Scrolls by 20,000 pixels in total, far enough for the rows from 300 to 399 to be rendered.
  for (let step = 0; step < 10; step++) await page.mouse.wheel(0, 2000);
  await expect(page.getByText(/^Desk 3\d\d$/).first()).toBeAttached();
  await expect(firstMenu).toBeFocused();
  expect(await drawn.count()).toBeLessThan(100);

  await page.getByLabel('Search').fill('437');
  // With an array, the assertion also checks the number of elements, so no other desk may be left.
  await expect(drawn).toHaveText(['Desk 437']);
  await page.getByRole('button', { name: 'Add', exact: true }).tap();
  await expect(page.getByLabel('Seating Capacity')).toBeVisible();

  await page.goto('/suite/organizations/harbor-pier/desks');
  await page.getByRole('button', { name: 'Search' }).tap();
  await page.getByRole('textbox', { name: 'Search' }).fill('437');
  await page.getByRole('radio', { name: 'Desk 437' }).tap();
  await expect(page).toHaveURL(/\/desks\/desk-436\?/);
});

test('an administrator scrolls through search results, and the search field returns when they type again', async ({
  page,
  data,
  signIn,
}) => {
  addDesks(data);
  await page.setViewportSize({ width: 320, height: 640 });
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier/settings/desks');
  const field = page.getByLabel('Search');
  // Distance of the field from the top of the viewport. It becomes negative once the field has
  // scrolled out, which makes it a measure of the scroll position.
  const getTop = async () => Math.round((await field.boundingBox())?.y ?? 0);
  await field.fill('Desk 3');
  await expect(page.getByText('Desk 3', { exact: true })).toHaveCount(0);
  await page.mouse.move(160, 400);
  for (let top = await getTop(); top > -8000; top -= 400) {
    // Each turn of the wheel has to move the page by exactly 400 pixels. A list that corrects its
    // height while scrolling would jump and miss the expected value.
    await expect.poll(getTop).toBe(top);
    await page.mouse.wheel(0, 400);
  }

  const menu = page.getByRole('button', { name: /^More/ }).and(page.locator(':visible'));
  // Takes a button from the middle, away from rows at the edges of the rendered part.
  await menu.nth(Math.floor((await menu.count()) / 2)).tap();
  // Measured after the tap, because tapping can itself scroll the page.
  const top = await getTop();
  await page.getByText('Edit', { exact: true }).last().tap();
  await expect(page.getByLabel('Seating Capacity')).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Seating Capacity')).toBeHidden();
  await expect.poll(getTop).toBe(top);

  await field.focus();
  await field.press('1');
  // A ratio of 1 requires the whole field to be in view, not just its edge.
  await expect(field).toBeInViewport({ ratio: 1 });
});
