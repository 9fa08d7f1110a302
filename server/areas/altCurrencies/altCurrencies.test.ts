/** @jest-environment node */
import { startTestServer } from '../../testClient';

test('lets administrators add each currency once, with a positive or automatic exchange rate', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const ben = await server.signIn('ben@example.com');
  const create = (altCurrency: object, client = anna) =>
    client('POST', '/alt_currencies/v1.0', { altCurrency: { organizationRef: 'harbor-pier', ...altCurrency } });

  const pounds = { currencyCode: 'GBP', exchangeRate: 0.9 };
  expect((await create(pounds, ben)).status).toBe(403);
  for (const refused of [
    { ...pounds, exchangeRate: 0 },
    { ...pounds, exchangeRate: -1 },
    { ...pounds, currencyCode: 'EUR' },
    { ...pounds, currencyCode: 'USD' },
    { ...pounds, currencyCode: 'toString' },
    { currencyCode: 'GEL', isAutoUpdate: true },
  ])
    expect((await create(refused)).body.type).toBe('EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS');

  const { altCurrency } = (await create(pounds)).body;
  expect(altCurrency).toMatchObject({ exchangeRate: 0.9, isAutoUpdate: false });
  const path = `/alt_currencies/v1.0/${altCurrency.id}`;
  const followed = { altCurrency: { ...altCurrency, currencyCode: 'CHF', exchangeRate: 7, isAutoUpdate: true } };
  expect((await ben('PUT', path, followed)).status).toBe(403);
  expect((await anna('PUT', path, followed)).body.altCurrency).toMatchObject({
    currencyCode: 'GBP',
    exchangeRate: 0.85,
    isAutoUpdate: true,
  });
  expect((await ben('DELETE', path)).status).toBe(403);
  const payers = [server.data.companies[0], server.data.memberships[0]];
  for (const payer of payers) Object.assign(payer ?? {}, { altCurrencyRef: altCurrency.id });
  await anna('DELETE', path);
  expect(payers.map((payer) => payer?.altCurrencyRef)).toEqual([null, null]);
  expect((await anna('DELETE', path)).status).toBe(404);

  // Creating the first currency of a location must not change other locations.
  await create({ ...pounds, currencyCode: 'CHF', organizationRef: 'old-town-studios' });
  const getAmount = (id: string) => server.data.organizations.find((each) => each.id === id)?.altCurrencies?.length;
  expect(['old-town-studios', 'riverside-lofts', 'garden-house'].map(getAmount)).toEqual([1, 0, 0]);
});
