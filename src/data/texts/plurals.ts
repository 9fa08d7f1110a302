import type { IntlShape, MessageDescriptor } from 'react-intl';

/** The forms of a counted word. English needs two; other languages have one more for small numbers. */
export interface PluralForms {
  one: MessageDescriptor;
  few: MessageDescriptor;
  other: MessageDescriptor;
}

/** The word that goes with a number: "seat" with 1, "seats" with 3. It may hold the {number} itself. */
export function formatPlural(intl: IntlShape, count: number, words: PluralForms): string {
  const category = intl.formatPlural(count);
  return intl.formatMessage(category === 'one' || category === 'few' ? words[category] : words.other, {
    number: intl.formatNumber(count),
  });
}
