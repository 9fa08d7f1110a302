import { defineMessages, type IntlShape } from 'react-intl';
import { formatPlural } from '@/data/helpers/plurals';

const memberWords = defineMessages({
  one: { id: 'number-of-member-one', defaultMessage: '{number} Member' },
  few: { id: 'number-of-members-few', defaultMessage: '{number} Members' },
  other: { id: 'number-of-members-other', defaultMessage: '{number} Members' },
});

/** "12 members". German writes the word with a capital letter wherever it stands. */
export function getNumberOfMembersFormatMessage({ intl, number }: { intl: IntlShape; number: number }): string {
  const text = formatPlural(intl, number, memberWords);
  return intl.locale.startsWith('de') ? text : text.toLocaleLowerCase(intl.locale);
}
