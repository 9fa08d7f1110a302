import { readFile } from 'node:fs/promises';
import { expect, test } from './journey';

const ANALYTICS = '/suite/organizations/harbor-pier/analytics';

test('an administrator reads how the location is doing, and takes a list along', async ({ page, data, signIn }) => {
  const today = new Date().toISOString();
  const orders = ['PAYMENT_TYPE_FREE', 'PAYMENT_TYPE_FREE', 'PAYMENT_TYPE_CARD'].map((paymentType, index) => ({
    ...data.orders[0]!,
    id: `new-${index}`,
    transaction: undefined,
    billItem: undefined,
    createDate: today,
    paymentType,
  }));
  data.orders = orders;
  await signIn('anna@example.com');
  await page.goto(ANALYTICS);

  await test.step('the month at a glance leads to its days', async () => {
    await page.getByRole('button', { name: /^Shop/ }).tap();
    const chart = page.getByRole('img', { name: /^Orders by Payment Method\. Free 2, Payment Gateway 1/ });
    await expect(chart).toBeVisible();
    // The bar of today is the last; one that is touched beside it is meant all the same.
    const { width, height } = (await chart.boundingBox())!;
    await chart.tap({ position: { x: width - 18, y: height - 36 } });
    await expect(chart.getByText('2 / 3')).toBeVisible();
  });

  await test.step('another period shows the same orders in fewer bars', async () => {
    await page.getByRole('tab', { name: '12M' }).tap();
    const month = new Date().toLocaleDateString('en', { month: 'short', timeZone: 'Europe/Berlin' });
    await expect(page.getByRole('img', { name: new RegExp(`Free 2, .*\\. ${month}: 3$`) })).toBeVisible();
  });

  await test.step('the orders come as a table', async () => {
    await page.goto(ANALYTICS);
    await page.getByRole('button', { name: 'More' }).tap();
    await page.getByRole('menuitem', { name: 'Create Report' }).tap();
    await page.getByLabel('Report Type').selectOption({ label: 'Orders' });
    const downloading = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Download' }).tap();
    const download = await downloading;
    expect(download.suggestedFilename()).toMatch(/^orders_\d+\.csv$/);
    const table = await readFile(await download.path(), 'utf8');
    expect(table.trim().split('\r\n')).toHaveLength(1 + orders.length);
  });
});

test('an administrator sees who holds the last of hundreds of desks', async ({ page, data, signIn }) => {
  const held = data.desks.find(({ companies }) => companies?.length)!;
  data.desks = Array.from({ length: 400 }, (_, index) => ({
    ...held,
    id: `desk-${index}`,
    title: `Desk ${1000 + index}`,
    companies: index === 399 ? held.companies : [],
  }));
  await signIn('anna@example.com');
  await page.goto(`${ANALYTICS}/occupancy`);
  await page.getByText('Atlas', { exact: true }).hover();
  await page.mouse.wheel(0, 100_000);
  await expect(page.getByText('Desk 1399', { exact: true })).toBeInViewport();
  const bar = page.getByRole('img', { name: /^Desk 1399: Brightside Design/ });
  await expect(bar).toBeInViewport();

  // A bar that began long ago goes on saying whose it is.
  await page.mouse.wheel(1500, 0);
  await expect(bar.getByText('Brightside Design')).toBeInViewport({ ratio: 1 });
});
