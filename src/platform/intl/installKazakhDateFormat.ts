import { installPolyfill, intlFeatures } from './intlPolyfills';

const months = 'қаңтар ақпан наурыз сәуір мамыр маусым шілде тамыз қыркүйек қазан қараша желтоқсан'.split(' ');
const weekdays: Record<string, { long: string; short: string; narrow: string }> = {
  Mon: { long: 'дүйсенбі', short: 'дс', narrow: 'Д' },
  Tue: { long: 'сейсенбі', short: 'сс', narrow: 'С' },
  Wed: { long: 'сәрсенбі', short: 'ср', narrow: 'С' },
  Thu: { long: 'бейсенбі', short: 'бс', narrow: 'Б' },
  Fri: { long: 'жұма', short: 'жм', narrow: 'Ж' },
  Sat: { long: 'сенбі', short: 'сб', narrow: 'С' },
  Sun: { long: 'жексенбі', short: 'жс', narrow: 'Ж' },
};

const joinParts = (parts: (string | false | undefined)[], separator: string) => parts.filter(Boolean).join(separator);

/** Formats dates as "2026 ж. 23 желтоқсан, сәрсенбі, 13:05", where Chromium returns "2026 M12 23, Wed 13:05". */
class KazakhDateTimeFormat extends Intl.DateTimeFormat {
  private readonly options: Intl.DateTimeFormatOptions;

  constructor(options: Intl.DateTimeFormatOptions) {
    super('kk', { ...options, ...(options.weekday && { weekday: 'short' }) });
    this.options = options;
  }

  format(date?: Date | number): string {
    const parts = this.formatToParts(date);
    const find = (wanted: string) => parts.find(({ type }) => type === wanted)?.value;
    const year = find('year') && `${find('year')} ж.`;
    const month = months[Number(find('month')?.slice(1)) - 1];
    const shownMonth = this.options.month === 'short' ? `${month?.slice(0, 3)}.` : month;
    const weekday = weekdays[find('weekday') ?? '']?.[this.options.weekday ?? 'long'];
    const timeStart = parts.findIndex(({ type }) => type === 'hour' || type === 'timeZoneName');
    const time = timeStart >= 0 && parts.slice(timeStart).reduce((text, { value }) => text + value, '');
    return joinParts([joinParts([year, find('day'), shownMonth], ' '), weekday, time], ', ');
  }
}

/** Adds Kazakh to browsers without data for it. */
export async function installKazakhDateFormat() {
  for (const name of intlFeatures) await installPolyfill(name, 'kk');
  Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
    construct(Native, [locale, options = {}]: [string?, Intl.DateTimeFormatOptions?]) {
      if (locale !== 'kk') return new Native(locale, options);
      const { month, weekday, dateStyle } = options;
      const hasWords = month === 'long' || month === 'short' || weekday || dateStyle;
      // Numeric dates are the same in Russian.
      return hasWords ? new KazakhDateTimeFormat(options) : new Native('ru', options);
    },
  });
}
