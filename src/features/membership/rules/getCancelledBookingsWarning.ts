import type { IntlShape } from 'react-intl';
import type { Company } from '@/data/records/company';

/**
 * Returns a warning that members who leave the company may lose bookings. Undefined if no rooms or desks are assigned
 * to the company.
 */
export const getCancelledBookingsWarning = (intl: IntlShape, company: Company | undefined): string | undefined =>
  company?.rooms?.length || company?.desks?.length
    ? intl.formatMessage({
        defaultMessage:
          'Members who leave the company may lose their upcoming bookings of rooms and desks assigned to it.',
      })
    : undefined;
