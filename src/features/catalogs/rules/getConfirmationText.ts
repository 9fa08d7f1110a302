import type { IntlShape } from 'react-intl';
import type { CatalogItem } from '@/data/selectors/catalogs';

/** What is said after an application or an order: the text, and whether a mail follows. */
export function getConfirmationText(intl: IntlShape, { confirmationEmailEnabled }: CatalogItem, text: string): string {
  if (!confirmationEmailEnabled) return text;
  return `${text} ${intl.formatMessage({ defaultMessage: 'The confirmation email is on its way.' })}`;
}
