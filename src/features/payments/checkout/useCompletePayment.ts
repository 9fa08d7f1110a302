import { useIntl } from 'react-intl';
import { alertError, alertSuccess, getAlertErrorOptions } from '@/data/errors/errors';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import {
  PAYMENT_STATUS_FAILURE,
  PAYMENT_STATUS_SUCCESS,
  type Payable,
  type PaymentOptions,
  usePayment,
} from './usePayment';

interface PaymentCompletion {
  /** Opens the gateway's payment page again. Undefined if no payment waits there. */
  complete?: () => void;
  /** Whether the last visit to the payment page has failed. */
  hasFailed: boolean;
}

/** Lets the user complete an unfinished payment at a gateway, on the page of the purchased item. */
export function useCompletePayment<Item extends Payable>({
  item,
  refetch,
  cancel,
  successText,
}: Required<Pick<PaymentOptions<Item>, 'refetch' | 'cancel'>> & {
  item: Item | undefined;
  successText: string;
}): PaymentCompletion {
  const intl = useIntl();
  const { payAtGateway, status } = usePayment({
    refetch,
    cancel,
    onEnd: (end) => {
      if (end === PAYMENT_STATUS_SUCCESS) alertSuccess({ text: successText });
      if (end === PAYMENT_STATUS_FAILURE) alertError(getAlertErrorOptions(undefined, intl));
    },
  });

  const { requestId, url } = getUnfinishedPayment(item);
  const isWaiting = url && paymentTypeIsNotSaved(item?.paymentType);
  return {
    complete: item && requestId && isWaiting ? () => payAtGateway(item, requestId, item.paymentType) : undefined,
    hasFailed: status === PAYMENT_STATUS_FAILURE,
  };
}

/** Returns the id and the URL of a payment that waits for the user. */
function getUnfinishedPayment(item: Payable = {}) {
  const { requestId = item.paymentRequestId, url = item.paymentUrl } = item.transaction?.money?.payment ?? {};
  return { requestId, url };
}
