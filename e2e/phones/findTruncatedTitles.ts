import { readFileSync } from 'node:fs';
import { locales } from '@/i18n/locales';
import { getFittingTitleSize } from '@/ui/headers/getFittingTitleSize';
import type { Platform } from '../../phoneSimulator/buildPhoneApp';
import { measureText } from '../../phoneSimulator/views/measureText';
import type { Header } from '../../phoneSimulator/views/ViewNode';

type Translations = Record<string, string>;

const readTranslations = (locale: string): Translations =>
  JSON.parse(readFileSync(`src/i18n/translations/${locale}.json`, 'utf8'));
const englishTexts = Object.entries(readTranslations('en'));
const translationsByLocale = locales
  .filter((locale) => !locale.startsWith('en'))
  .map((locale) => ({ locale, catalog: readTranslations(locale) }));

const translate = (catalog: Translations, text: string) =>
  englishTexts.flatMap(([id, source]) => (source === text ? (catalog[id] ?? []) : []));

/** Measures a text in the system font of the phone. */
function getTextWidth(text: string, fontSize: number): number {
  const props = { fontSize, fontWeight: 500, numberOfLines: 1 };
  const node = { tag: 0, view: 'RCTText', handle: undefined, children: [], props };
  return measureText(node, Number.MAX_SAFE_INTEGER, 1, text).width;
}

/** Returns the width of a header button: an icon, or a text with padding. */
const getButtonWidth = (labels: string[]) => Math.max(40, ...labels.map((label) => 48 + getTextWidth(label, 14)));

/** Returns the English titles that are truncated in another language, on a phone of normal width. */
export function findTruncatedTitles(headers: Header[], platform: Platform): string[] {
  const usualSize = platform === 'ios' ? 17 : 20;
  const isCut = (title: string, buttonsWidth: number, pageWidth: number) =>
    getTextWidth(title, getFittingTitleSize(title, usualSize, pageWidth, buttonsWidth)) > pageWidth - 56 - buttonsWidth;

  return headers.flatMap(({ title, buttons }) =>
    translationsByLocale.flatMap(({ locale, catalog }) => {
      const buttonsWidth = buttons.reduce((sum, label) => sum + getButtonWidth(translate(catalog, label)), 0);
      const cut = translate(catalog, title).filter((text) => isCut(text, buttonsWidth, 360));
      return cut.map((text) => `${locale}: "${text}" (${title}) beside ${JSON.stringify(buttons)}`);
    }),
  );
}
