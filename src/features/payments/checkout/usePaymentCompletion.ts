import { useState } from 'react';
import { useIntl } from 'react-intl';
import { logGAPurchaseEvent } from '@/data/analytics/appEvents';
import { alertError, alertSuccess, getAlertErrorOptions } from '@/data/helpers/errors';
import type { Transaction } from '@/data/records/transaction';
import { useSelectorNetworkPaymentUrl } from '@/data/selectors/network';
import { notificationAsyncSuccess } from '@/ui/device/haptics';
import { getPaymentUrlByPaymentMethodType } from '../rules/paymentPages';
import { windowOpenPayment } from './windowOpenPayment';

export interface PaymentCompletion {
  /** Opens the gateway's page again; absent when no payment waits there. */
  complete?: () => Promise<void>;
  /** The last visit to the gateway ended in a failure. */
  hasFailed: boolean;
}

/** Goes on with a payment that was left unfinished at a gateway. */
export function usePaymentCompletion({
  paymentType = '',
  transaction,
  successText,
  onReturn,
}: {
  paymentType?: string;
  transaction?: Transaction;
  successText: string;
  /** Fetches again what was to be paid: it, not the gateway's page, says whether it is. */
  onReturn: () => void;
}): PaymentCompletion {
  const intl = useIntl();
  const networkPaymentUrl = useSelectorNetworkPaymentUrl();
  const [hasFailed, setHasFailed] = useState(false);

  const money = transaction?.money;
  const requestId = money?.payment?.url && money.payment.requestId;
  const url = requestId && getPaymentUrlByPaymentMethodType(intl, requestId, paymentType, networkPaymentUrl);
  if (!money || !url) return { hasFailed };

  const complete = async () => {
    const result = await windowOpenPayment(url);
    setHasFailed(result?.status === 'failure');
    onReturn();
    if (!result || result.status === 'pending') return;
    if (result.status === 'failure') return alertError(getAlertErrorOptions(undefined, intl));
    notificationAsyncSuccess();
    logGAPurchaseEvent({ currency: money.currencyCode, value: money.amount });
    alertSuccess({ text: successText });
  };
  return { complete, hasFailed };
}
