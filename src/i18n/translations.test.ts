import { readFileSync } from 'node:fs';
import { languageRules } from './languageRules';
import { type ProductTerm, productTerms } from './languageRules/productTerms';
import { splitWords } from './languageRules/splitWords';
import type { CheckName, LanguageRules } from './languageRules/types';
import { type Translations, translationLoaders } from './translations';
import englishTexts from './translations/en.json';

/** `npm run check` only warns about missing translations, `npm test` fails. */
const isMissingAllowed = process.env.MISSING_TRANSLATIONS === 'allowed';

const readTranslations = (locale: string): Translations =>
  JSON.parse(readFileSync(`${__dirname}/translations/${locale}.json`, 'utf8'));
/** Imported, so that Jest runs this test when a text has changed. */
const english: Translations = englishTexts;

const getArguments = (text: string) => [...text.matchAll(/\{\w+\}/g)].map(String);
const getWords = (text: string) => text.replaceAll(/\{\w+\}/g, ' ').match(/[\p{L}\p{M}]+/gu) ?? [];
const getFinalMark = (text: string) => text.match(/[.?!:]+$/)?.[0];
const isLatin = (word: string) => /\p{Script=Latin}/u.test(word);

/** Automatic checks of a translation. */
const checks: Record<Exclude<CheckName, 'few'>, (text: string, source: string, rules: LanguageRules) => boolean> = {
  arguments: (text, source, { keepsArgumentOrder }) => {
    const order = (each: string) => (keepsArgumentOrder ? getArguments(each) : getArguments(each).sort()).join();
    return order(text) === order(source);
  },
  translated: (text, source) => text !== source || getWords(source).length === 0,
  letters: (text, _, { letters, latinWords = [] }) =>
    !letters || getWords(text).every((word) => !isLatin(word) || [...names, ...latinWords].includes(word)),
  'mixed letters': (text, _, { letters }) =>
    !letters || !getWords(text).some((word) => isLatin(word) && letters.test(word)),
  'final mark': (text, source) => getFinalMark(text) === getFinalMark(source),
  blanks: (text) => text === text.trim() && !/\s\s/.test(text),
  terms: (text, source, rules) => {
    const words = source.replaceAll(/\{\w+\}/g, ' ');
    return (Object.keys(productTerms) as ProductTerm[]).every(
      (term) => !productTerms[term].test(words) || rules.terms[term].test(text),
    );
  },
};

/** Names and terms of third-party services, which are the same in all languages. */
const names =
  splitWords(`API Admin Amex Apple Archilogic CID CNAME Calendar Client Developers Excel Fawry Fondy Freedom Google ID IronWiFi KNET KS
  Kakao KakaoPay Key Kisi Login Mada Mailchimp Mastercard Mercado Merchant Online PDF Pago Pay PayPal Payment Paystack Place
  Privat Publishable QR QuickBooks SALTO Secret Sindoh Stripe Tabby Tap USSD Visa WayForPay Wi Fi Xero access ezeep push
  token`);

describe.each(Object.keys(translationLoaders) as (keyof typeof languageRules)[])('%s', (locale) => {
  const catalog = readTranslations(locale);
  const rules = languageRules[locale];
  const findFaults = (isSound: (text: string, source: string) => boolean) =>
    Object.keys(catalog).filter((id) => !isSound(catalog[id] ?? '', english[id] ?? ''));
  const expectNone = (check: string, faults: string[]) => {
    const exceptions = rules.exceptions[check] ?? [];
    const place = `the exceptions of '${check}' in src/i18n/languageRules/${locale}.ts`;
    const found = faults.filter((id) => !exceptions.includes(id)).map((id) => `\n${id}: ${catalog[id]}`);
    if (found.length > 0) throw new Error(`Correct these translations, or add their ids to ${place}:${found.join('')}`);
    const needless = exceptions.filter((id) => !faults.includes(id));
    if (needless.length > 0)
      throw new Error(`Remove these from ${place}, because they are correct now: ${needless.join()}`);
  };

  test('has exactly the ids of the English texts', () => {
    const ids = Object.keys(english).filter((id) => !isMissingAllowed || id in catalog);
    expect(Object.keys(catalog)).toEqual(ids);
  });

  test('plurals have their own form for "few" only if the language needs one', () => {
    const few = Object.keys(catalog).filter((id) => id.endsWith('-few') && id.replace(/few$/, 'other') in catalog);
    const isLikeMany = (id: string) => catalog[id] === catalog[id.replace(/few$/, 'other')];
    expectNone(
      'few',
      few.filter((id) => isLikeMany(id) === Boolean(rules.hasFewForm)),
    );
  });

  test.each(Object.entries(checks))('passes the check "%s"', (name, isSound) =>
    expectNone(
      name,
      findFaults((text, source) => isSound(text, source, rules)),
    ),
  );

  test.each(Object.entries(rules.wrong))('does not contain %s', (name, pattern) =>
    expectNone(
      name,
      findFaults((text) => !pattern.test(text)),
    ),
  );
});
