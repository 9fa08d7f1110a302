import type { Locator, Page } from '@playwright/test';
import { drag, expect, test } from './journey';

/** Opens a part of the component gallery. These tests cover components with a separate implementation for browsers. */
async function openGallery(page: Page, group: string) {
  await page.goto('/?gallery');
  await page.getByRole('button', { name: group }).tap();
}

test('a user refreshes a page by pulling it down at its top', async ({ page }) => {
  await openGallery(page, 'Long list');
  const spinner = page.getByRole('progressbar');
  const middle = { x: 200, y: 400 };

  await drag(page, middle, { y: 60 });
  await expect(spinner).toHaveCount(0);
  await drag(page, middle, { y: 200 });
  await expect(spinner).toBeVisible();
  await expect(spinner).toHaveCount(0);

  await drag(page, middle, { y: -200 });
  await drag(page, middle, { y: 100 });
  await expect(spinner).toHaveCount(0);
});

test('a user changes pages with a tap on a tab or a swipe', async ({ page }) => {
  await openGallery(page, 'Tabs and floating buttons');
  const tab = (name: string) => page.getByRole('tab', { name });
  const expectPage = async (name: string) => {
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByRole('button', { name: `${name} 1`, exact: true })).toBeInViewport({ ratio: 1 });
  };

  await expectPage('Users');
  await tab('Requests').tap();
  await expectPage('Requests');
  await drag(page, { x: 60, y: 500 }, { x: 280 });
  await expectPage('Users');
  await page.setViewportSize({ width: 844, height: 390 });
  await expectPage('Users');
});

test('a row without a value centers its label next to the icon', async ({ page }) => {
  await openGallery(page, 'Rows for records and facts');
  const getMiddle = async (part: Locator) => {
    const { y = 0, height = 0 } = (await part.boundingBox()) ?? {};
    return y + height / 2;
  };
  expect(await getMiddle(page.getByText('No value'))).toBeCloseTo(await getMiddle(page.getByLabel('Card')), 0);
});

test('a user fills in fields with only the keyboard', async ({ page }) => {
  const press = async (field: Locator, ...keys: string[]) => {
    await field.focus();
    for (const key of keys) await page.keyboard.press(key);
  };

  await openGallery(page, 'Fields to choose');
  const room = page.getByRole('combobox', { name: 'Room' });
  await press(room, 'R');
  await expect(room.locator('option:checked')).toHaveText('Reuss');

  await openGallery(page, 'Controls');
  await press(page.getByRole('slider', { name: 'Discount' }), 'ArrowRight', 'ArrowRight');
  await expect(page.getByText('32%').first()).toBeVisible();
  await press(page.getByRole('switch', { name: 'Whole row' }), 'Space');
  await expect(page.getByRole('switch', { name: 'Whole row' })).not.toBeChecked();
  await press(page.getByRole('radio', { name: 'Credits' }).first(), 'Enter');
  await expect(page.getByRole('radio', { name: 'Credits' }).first()).toBeChecked();

  await openGallery(page, 'Writing');
  await press(page.getByRole('textbox', { name: 'Description' }), 'End', 'Tab', 'Enter');
  await expect(page.getByRole('textbox', { name: 'Description' })).toHaveValue('Hello world****');
  await page.getByRole('textbox', { name: 'Write a comment' }).first().focus();
  await expect(page.getByRole('toolbar')).toHaveCount(0);
});
