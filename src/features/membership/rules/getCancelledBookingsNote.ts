import type { IntlShape } from 'react-intl';
import type { Company } from '@/data/records/company';

/** What else ends for those who leave a company; nothing where it has no rooms and desks of its own. */
export const getCancelledBookingsNote = (intl: IntlShape, company: Company | undefined): string | undefined =>
  company?.rooms?.length || company?.desks?.length
    ? intl.formatMessage({
        defaultMessage:
          'Members who leave the company may lose their upcoming bookings of rooms and desks assigned to it.',
      })
    : undefined;
