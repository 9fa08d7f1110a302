import { createIntl } from 'react-intl';
import { intlPolyfill } from '@/platform/intl';
import { loadFormatter } from './formatter';
import { translationLoaders } from './translations';

jest.mock('@/platform/intl', () => ({ intlPolyfill: jest.fn() }));
jest.mock('./translations', () => ({ translationLoaders: {} }));

const loadFrench = jest.fn(async () => ({
  default: { ABAQyo: 'Discussions', 'event-of-host': "Annonce de l'{event} : {event} d'{host}" },
}));
const loadGerman = jest.fn();

Object.assign(translationLoaders, { fr: loadFrench, de: loadGerman });

async function formatSamples(...preferredTags: string[]) {
  const intl = await loadFormatter(preferredTags);
  return [
    intl.formatMessage({ defaultMessage: 'Chats' }),
    intl.formatMessage({ id: 'event-of-host', defaultMessage: '{event} by {host}' }, { event: 'été', host: 'Ada' }),
    intl.formatMessage({ defaultMessage: 'Retry' }),
    intl.formatNumber(1.5),
  ];
}

test('uses the translation of a text, or the English text if there is none', async () => {
  expect(await formatSamples('fr-CA')).toEqual(['Discussions', "Annonce de l'été : été d'Ada", 'Retry', '1,5']);
  expect(loadGerman).not.toHaveBeenCalled();
});

test('uses English texts, but the number format of the locale, if the app has no translations for it', async () => {
  expect(await formatSamples('es')).toEqual(['Chats', 'été by Ada', 'Retry', '1,5']);
});

test('adds no second full stop after an abbreviation at the end of a sentence', async () => {
  const intl = await loadFormatter(['ru']);
  const date = intl.formatDate('2026-05-05', { dateStyle: 'long', timeZone: 'UTC' });
  expect(intl.formatMessage({ id: 'expiry', defaultMessage: 'До {date}. Ждём...' }, { date })).toBe(
    'До 5 мая 2026 г. Ждём...',
  );
});

test('formats prices with the currency symbol', async () => {
  const formatted = await Promise.all(
    ['uk', 'kk', 'fr'].map(async (locale) =>
      (await loadFormatter([locale])).formatNumber(22, { style: 'currency', currency: 'EUR' }),
    ),
  );
  expect(formatted).toEqual(['22,00\xa0€', '22,00\xa0€', '22,00\xa0€']);
});

test("falls back to English texts and formats if translations or locale data can't be loaded", async () => {
  loadFrench.mockRejectedValueOnce(new Error('offline'));
  expect(await formatSamples('fr')).toEqual(['Chats', 'été by Ada', 'Retry', '1.5']);
  jest.mocked(intlPolyfill).mockRejectedValueOnce(new Error('offline'));
  expect(await formatSamples('es')).toEqual(['Chats', 'été by Ada', 'Retry', '1.5']);
});

test('throws in tests when an argument of a message is missing', () => {
  const intl = createIntl({ locale: 'en' });
  expect(() => intl.formatMessage({ defaultMessage: '{planTitle} Subscription' })).toThrow('planTitle');
});
