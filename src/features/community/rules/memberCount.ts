import { defineMessages, type IntlShape } from 'react-intl';
import { formatPlural } from '@/data/texts/plurals';
import { lowercaseWithinSentence } from '@/data/texts/texts';

const memberPluralForms = defineMessages({
  one: { id: 'number-of-member-one', defaultMessage: '{number} Member' },
  few: { id: 'number-of-members-few', defaultMessage: '{number} Members' },
  other: { id: 'number-of-members-other', defaultMessage: '{number} Members' },
});

/** Formats a number of members, such as "12 members". */
export function getNumberOfMembersFormatMessage({ intl, number }: { intl: IntlShape; number: number }): string {
  return lowercaseWithinSentence(formatPlural(intl, number, memberPluralForms), intl);
}
