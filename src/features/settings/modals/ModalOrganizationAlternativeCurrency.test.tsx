import { fireEvent, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationAlternativeCurrency from './ModalOrganizationAlternativeCurrency';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const fetchMock = jest.spyOn(global, 'fetch');
const response = (body: object) => new Response(JSON.stringify(body), { status: 200 });

const dollar = { id: 'usd', organizationRef: 'pier', currencyCode: 'USD', exchangeRate: 1.1, isAutoUpdate: true };
const add = { organizationAltCurrencies: [dollar] };
const rates = [
  { currencyCode: 'EUR', exchangeRate: 1 },
  { currencyCode: 'USD', exchangeRate: 1.2 },
];
const lari = { currencyCode: 'GEL' };
const pound = { currencyCode: 'GBP', exchangeRate: 0.9 };

async function open(parameters: object, currencies: object[]) {
  const organization = { id: 'pier', altCurrencies: [dollar] };
  fetchMock.mockReset().mockImplementation(async () => response({ currencies, organization, altCurrency: dollar }));
  openDialogForTests(ModalOrganizationAlternativeCurrency, {
    organizationId: 'pier',
    organizationCurrencyCode: 'EUR',
    ...parameters,
  });
}

async function send(button: string) {
  await tap(button);
  const sent = fetchMock.mock.calls.find(([, options]) => options?.body)?.[1]?.body;
  return JSON.parse(String(sent)).altCurrency;
}

test.each([
  ['that is added', add, 'Create', [...rates, pound], { ...pound, isAutoUpdate: true }],
  ['whose rate is updated automatically', { altCurrency: dollar }, 'Save', rates, { ...dollar, exchangeRate: 1.2 }],
])('saves the current rate of a currency %s', async (_, parameters, button, currencies, expected) => {
  await open(parameters, currencies);
  await screen.findByText('Autoupdate Rate');
  expect(await send(button)).toMatchObject(expected);
});

test('keeps the rate of a currency that is no longer listed', async () => {
  await open({ altCurrency: dollar }, [pound]);
  await screen.findByText('Autoupdate Rate');
  expect(await send('Save')).toMatchObject(dollar);
});

test('requires a rate if the server has none', async () => {
  // Use another location, because the form may restore the values sent for the first one in an earlier test.
  await open({ ...add, organizationId: 'quay' }, [...rates, lari]);
  const rate = await screen.findByLabelText(/^Exchange Rate/);
  await tap('Create');
  expect(screen.getByText('Type a valid exchange rate.')).toBeTruthy();
  fireEvent.changeText(rate, '2.9');
  expect(await send('Create')).toMatchObject({ ...lari, exchangeRate: 2.9, isAutoUpdate: false });
});

test('offers no currency when all of them have been added', async () => {
  await open(add, rates);
  expect(await screen.findByText('No currencies available')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Create' })).toBeNull();
});
