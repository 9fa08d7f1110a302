import type { IntlShape } from 'react-intl';
import { alertSuccess } from '@/data/helpers/errors';
import { formatCredits } from '@/data/helpers/prices';
import type { Refund } from '@/data/records/refund';

/** Tells what was given back after a cancellation, if anything was. */
export function showAlertDeleteSuccess({
  currencyCode,
  intl,
  refund: { credits = 0, money = 0 },
}: {
  currencyCode?: string;
  intl: IntlShape;
  refund: Refund;
}) {
  if (credits > 0) {
    const points = formatCredits(credits);
    alertSuccess({ text: intl.formatMessage({ defaultMessage: '{points} successfully refunded.' }, { points }) });
  } else if (money > 0) {
    const amount = intl.formatNumber(money, currencyCode ? { style: 'currency', currency: currencyCode } : undefined);
    alertSuccess({ text: intl.formatMessage({ defaultMessage: '{amount} refund initiated.' }, { amount }) });
  }
}
