import type { IntlShape } from 'react-intl';
import type { Membership } from '@/data/records/membership';
import { join } from '@/data/texts/texts';
import { hasBalanceLeft } from '@/features/membership/rules/hasBalanceLeft';

/** What deleting the record of a nonmember means, also for what they could still spend. */
export const getNonmemberDeletionText = (intl: IntlShape, nonmember: Membership): string =>
  join([
    intl.formatMessage({ defaultMessage: 'Are you sure you want to delete the nonmember?' }),
    hasBalanceLeft(nonmember) &&
      intl.formatMessage({ defaultMessage: 'Their remaining credits and day passes will be lost.' }),
  ]);
