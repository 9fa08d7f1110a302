import type { IntlShape } from 'react-intl';
import { formatCredits, formatDayPasses, roundSum } from '@/data/money/prices';
import type { Refund } from '@/data/records/refund';

/** Describes the refund after a cancellation or a price reduction. Undefined if nothing was refunded. */
export function describeRefund({
  currencyCode,
  intl,
  refund,
}: {
  currencyCode?: string;
  intl: IntlShape;
  refund: Refund | null | undefined;
}): string | undefined {
  const { credits = 0, dayPasses = 0, money, moneyDue } = refund ?? {};
  if (credits > 0 || dayPasses > 0)
    return intl.formatMessage(
      { defaultMessage: '{points} successfully refunded.' },
      { points: credits > 0 ? formatCredits(credits) : formatDayPasses({ dayPasses, intl }) },
    );

  const format = (amount: number) =>
    intl.formatNumber(amount, currencyCode ? { style: 'currency', currency: currencyCode } : undefined);
  const due = moneyDue ?? 0;
  const initiated = roundSum((money ?? 0) - due);
  const sentences = [
    initiated > 0 &&
      intl.formatMessage({ defaultMessage: '{amount} refund initiated.' }, { amount: format(initiated) }),
    due > 0 && intl.formatMessage({ defaultMessage: 'A refund of {amount} is due.' }, { amount: format(due) }),
  ];
  return sentences.filter(Boolean).join(' ') || undefined;
}
