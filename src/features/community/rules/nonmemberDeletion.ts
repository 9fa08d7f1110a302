import type { IntlShape } from 'react-intl';
import type { Membership } from '@/data/records/membership';
import { join } from '@/data/texts/texts';
import { hasBalanceLeft } from '@/features/membership/rules/hasBalanceLeft';

/** Returns the confirmation text for deleting a nonmember, with a note on remaining balances. */
export const getNonmemberDeletionText = (intl: IntlShape, nonmember: Membership): string =>
  join([
    intl.formatMessage({ defaultMessage: 'Are you sure you want to delete the nonmember?' }),
    hasBalanceLeft(nonmember) &&
      intl.formatMessage({ defaultMessage: 'Their remaining credits and day passes will be lost.' }),
  ]);
