import type { IntlShape } from 'react-intl';
import type { OneTimeRequest } from '@/data/api/findCreatedRecord';
import { formatCredits, formatDayPasses } from '@/data/money/prices';
import { findCreditsChange, findDayPassesChange, type RequestedBalanceChange } from '../api/findTransaction';
import type { PayerIds } from '../frames/PayerLoadGate';

interface BalanceChangeOptions extends PayerIds {
  intl: IntlShape;
  kind: 'credits' | 'day_passes';
  isExpiring: boolean;
}

/** Describes balance changes by administrators, so that `useSubmitOnce` can search for their results. */
export const createBalanceChangeRequest = ({
  intl,
  kind,
  isExpiring,
  companyRef,
  membershipRefOwner,
}: BalanceChangeOptions): OneTimeRequest<RequestedBalanceChange, { amount: number }> => ({
  subject: `/transactions/${kind}/${isExpiring ? 'expiring' : 'permanent'}/${companyRef ?? membershipRefOwner}`,
  find: kind === 'credits' ? findCreditsChange : findDayPassesChange,
  describe: ({ amount }) => (kind === 'credits' ? formatCredits(amount) : formatDayPasses({ dayPasses: amount, intl })),
});
