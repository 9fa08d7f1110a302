import { expect, test } from './journey';

test.use({ locale: 'kk-KZ', timezoneId: 'Asia/Almaty' });

test('an administrator sees Kazakh dates and prices, although the browser has no Kazakh locale data', async ({
  page,
  signIn,
}) => {
  await signIn('anna@example.com');
  await page.goto('/suite/organizations/harbor-pier');
  await expect(page.locator('html')).toHaveAttribute('lang', 'kk');
  const samples = await page.evaluate(() => {
    const format = (options: Intl.DateTimeFormatOptions) =>
      new Intl.DateTimeFormat('kk', { timeZone: 'Asia/Almaty', ...options }).format(Date.UTC(2026, 11, 23, 13, 5));
    return [
      format({ dateStyle: 'full' }),
      format({ year: 'numeric', month: 'short', day: 'numeric', hour: 'numeric', minute: 'numeric', hourCycle: 'h23' }),
      format({ month: 'long' }).toLowerCase(),
      format({ year: 'numeric', month: 'numeric', day: 'numeric' }),
      new Intl.NumberFormat('kk', { style: 'currency', currency: 'EUR' }).format(1925.2),
      new Intl.DisplayNames('kk', { type: 'currency' }).of('EUR'),
      new Intl.RelativeTimeFormat('kk', { numeric: 'auto' }).format(-1, 'day'),
    ].map((text) => text?.replaceAll(/\s/g, ' '));
  });
  expect(samples).toEqual([
    '2026 ж. 23 желтоқсан, сәрсенбі',
    '2026 ж. 23 жел., 18:05',
    'желтоқсан',
    '23.12.2026',
    '1 925,20 €',
    'Еуро',
    'кеше',
  ]);
});
