import type { IntlShape } from 'react-intl';
import type { CatalogItem } from '@/data/selectors/catalogs';

/** Returns the message after an application or order, with a note if a confirmation email follows. */
export function getConfirmationText(intl: IntlShape, { confirmationEmailEnabled }: CatalogItem, text: string): string {
  if (!confirmationEmailEnabled) return text;
  return `${text} ${intl.formatMessage({ defaultMessage: 'The confirmation email is on its way.' })}`;
}
