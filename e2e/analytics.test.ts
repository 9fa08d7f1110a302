import { readFile } from 'node:fs/promises';
import { expect, test } from './journey';

const ANALYTICS = '/suite/organizations/harbor-pier/analytics';

test('an administrator reads statistics of the location, and downloads a list of orders', async ({
  page,
  data,
  signIn,
}) => {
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

  await test.step('a row of the overview opens a chart, and a tap on a bar shows its numbers', async () => {
    await page.getByRole('button', { name: /^Shop/ }).tap();
    const chart = page.getByRole('img', { name: /^Orders by Payment Method\. Free 2, Payment Gateway 1/ });
    await expect(chart).toBeVisible();
    // Today's bar is the last one. A tap next to a bar selects it, too.
    const { width, height } = (await chart.boundingBox())!;
    await chart.tap({ position: { x: width - 18, y: height - 36 } });
    await expect(chart.getByText('2 / 3')).toBeVisible();
  });

  await test.step('a longer period groups the same orders by month', async () => {
    await page.getByRole('tab', { name: '12M' }).tap();
    const month = new Date().toLocaleDateString('en', { month: 'short', timeZone: 'Europe/Berlin' });
    await expect(page.getByRole('img', { name: new RegExp(`Free 2, .*\\. ${month}: 3$`) })).toBeVisible();
  });

  await test.step('the administrator downloads the orders as a CSV file', async () => {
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

test('an administrator scrolls through 400 desks to the one that a company rents', async ({ page, data, signIn }) => {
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

  // The company's name stays visible when the start of the bar is scrolled out of view.
  await page.mouse.wheel(1500, 0);
  await expect(bar.getByText('Brightside Design')).toBeInViewport({ ratio: 1 });
});
