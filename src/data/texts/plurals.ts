import type { IntlShape, MessageDescriptor } from 'react-intl';

/** Plural forms of a word. English has two. Some languages have another one for small numbers. */
export interface PluralForms {
  one: MessageDescriptor;
  few: MessageDescriptor;
  other: MessageDescriptor;
}

/** Returns the plural form for a number: "seat" for 1, "seats" for 3. The message can contain `{number}`. */
export function formatPlural(intl: IntlShape, count: number, words: PluralForms): string {
  const category = intl.formatPlural(count);
  return intl.formatMessage(category === 'one' || category === 'few' ? words[category] : words.other, {
    number: intl.formatNumber(count),
  });
}
