import { readFileSync } from 'node:fs';
import { locales } from '@/i18n/locales';
import { getTitleSize } from '@/ui/headers/getTitleSize';
import type { System } from '../../phone/buildPhoneApp';
import { measureText } from '../../phone/views/measureText';
import type { Header } from '../../phone/views/ViewNode';

type Catalog = Record<string, string>;

const readCatalog = (locale: string): Catalog => JSON.parse(readFileSync(`src/i18n/catalogs/${locale}.json`, 'utf8'));
const english = Object.entries(readCatalog('en'));
const catalogs = locales
  .filter((locale) => !locale.startsWith('en'))
  .map((locale) => ({ locale, catalog: readCatalog(locale) }));

const translate = (catalog: Catalog, text: string) =>
  english.flatMap(([id, source]) => (source === text ? (catalog[id] ?? []) : []));

/** In the phone's own font. */
function getWidth(text: string, fontSize: number): number {
  const props = { fontSize, fontWeight: 500, numberOfLines: 1 };
  const node = { tag: 0, view: 'RCTText', handle: undefined, children: [], props };
  return measureText(node, Number.MAX_SAFE_INTEGER, 1, text).width;
}

/** An icon, or a text with the padding of its button. */
const getButtonWidth = (labels: string[]) => Math.max(40, ...labels.map((label) => 48 + getWidth(label, 14)));

/** The English titles that lose their end in another language on a usual phone, beside the buttons of their header. */
export function findCutTitles(headers: Header[], system: System): string[] {
  const usualSize = system === 'ios' ? 17 : 20;
  const isCut = (title: string, buttonsWidth: number, pageWidth: number) =>
    getWidth(title, getTitleSize(title, usualSize, pageWidth, buttonsWidth)) > pageWidth - 56 - buttonsWidth;

  return headers.flatMap(({ title, buttons }) =>
    catalogs.flatMap(({ locale, catalog }) => {
      const buttonsWidth = buttons.reduce((sum, label) => sum + getButtonWidth(translate(catalog, label)), 0);
      const cut = translate(catalog, title).filter((text) => isCut(text, buttonsWidth, 360));
      return cut.map((text) => `${locale}: "${text}" (${title}) beside ${JSON.stringify(buttons)}`);
    }),
  );
}
