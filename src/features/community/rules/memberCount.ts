import { defineMessages, type IntlShape } from 'react-intl';
import { formatPlural } from '@/data/helpers/plurals';
import { lowerWithinSentence } from '@/data/helpers/texts';

const memberWords = defineMessages({
  one: { id: 'number-of-member-one', defaultMessage: '{number} Member' },
  few: { id: 'number-of-members-few', defaultMessage: '{number} Members' },
  other: { id: 'number-of-members-other', defaultMessage: '{number} Members' },
});

/** "12 members". */
export function getNumberOfMembersFormatMessage({ intl, number }: { intl: IntlShape; number: number }): string {
  return lowerWithinSentence(formatPlural(intl, number, memberWords), intl);
}
