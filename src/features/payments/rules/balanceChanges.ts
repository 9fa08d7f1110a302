import type { IntlShape } from 'react-intl';
import type { SentOnce } from '@/data/api/findSent';
import { formatCredits, formatDayPasses } from '@/data/helpers/prices';
import { findGivenCredits, findGivenDayPasses, type SentBalanceChange } from '../api/findTransaction';
import type { PayerIds } from '../frames/PayerLadder';

interface BalancePart extends PayerIds {
  intl: IntlShape;
  kind: 'credits' | 'day_passes';
  isExpiring: boolean;
}

/** What administrators give to one part of a balance, or take from it. */
export const getBalanceChanges = ({
  intl,
  kind,
  isExpiring,
  companyRef,
  membershipRefOwner,
}: BalancePart): SentOnce<SentBalanceChange, { amount: number }> => ({
  subject: `/transactions/${kind}/${isExpiring ? 'expiring' : 'permanent'}/${companyRef ?? membershipRefOwner}`,
  find: kind === 'credits' ? findGivenCredits : findGivenDayPasses,
  describe: ({ amount }) => (kind === 'credits' ? formatCredits(amount) : formatDayPasses({ dayPasses: amount, intl })),
});
