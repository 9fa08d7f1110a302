import { useIntl } from 'react-intl';
import { logGABeginCheckoutEvent } from '@/data/analytics/appEvents';
import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import { paymentTypeIsImmediate, paymentTypeIsNotSaved, paymentTypeIsSaved } from '@/data/money/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { getPaymentDetails, getPriceChangedError, type PaymentDetails } from '../rules/paymentDetails';
import { describePurchase, isAwaitingPayment, type PurchaseDefinition } from './purchaseDefinition';
import type { ShownGoods } from './useGoodsForSale';
import {
  getPaymentStatus,
  logCardCharged,
  PAYMENT_STATUS_SUCCESS,
  type Payable,
  type Payment,
  type PaymentOptions,
  usePayment,
} from './usePayment';
import type { Quote } from './useQuote';

interface PurchaseResult<Item> {
  item: Item;
  /** Only for a payment at a gateway. */
  paymentRequest?: PaymentRequest;
}

interface PurchaseOptions<Item extends Payable, Order> extends Omit<PaymentOptions<Item>, 'onEnd'> {
  definition: PurchaseDefinition<Item, Order>;
  goods: ShownGoods;
  quote: Quote;
  /** Everything that `create` sends about the purchased item. */
  order: Order;
  /** Sends the order. The response either confirms the payment, or starts one at a gateway. */
  create: (
    order: Order,
    payment: PaymentDetails,
    unconfirmedRequest: UnconfirmedRequest,
  ) => Promise<PurchaseResult<Item>>;
}

export interface Purchase<Item extends Payable> extends Omit<Payment<Item>, 'end'> {
  /** Pays with this method, unless a payment is in progress. */
  pay: (paymentMethod: PaymentMethodOption) => void;
  /** Whether the request that creates the purchase is in flight. */
  isPaying: boolean;
}

/**
 * Handles a purchase from the pay button to the result. Credits, invoices and saved cards are charged with the request
 * itself; a gateway shows its own payment page first. `PurchaseBody` renders the progress.
 */
export function usePurchase<Item extends Payable, Order>({
  definition,
  goods,
  quote,
  order,
  create,
  cancel,
  ...options
}: PurchaseOptions<Item, Order>): Purchase<Item> {
  const intl = useIntl();
  const { end, ...progress } = usePayment({ ...options, cancel });

  const sendOnce = useSubmitOnce<{ order: Order; payment: PaymentDetails }, PurchaseResult<Item>>({
    subject: definition.subject,
    // Check the price here, because some servers don't reject a changed one.
    check: () => Promise.all([goods.check(), quote.check()]),
    send: (sent, unconfirmedRequest) => create(sent.order, sent.payment, unconfirmedRequest),
    find: (sent, unconfirmedRequest) => async (dispatch) => {
      const item = await dispatch(definition.find(sent.order, unconfirmedRequest));
      const requestId = item?.transaction?.money?.payment?.requestId;
      return item && { item, paymentRequest: requestId ? { id: requestId } : undefined };
    },
    describe: async ({ item }) => {
      if (isAwaitingPayment(item)) await cancel?.(item);
      // The purchase has changed the buyer's balance.
      else quote.reload();
      return describePurchase(item, definition, intl);
    },
  });

  const { submit, isSubmitting } = useSubmit(async (paymentMethod: PaymentMethodOption) => {
    const { type: paymentType } = paymentMethod;
    const { price } = quote;
    if (paymentTypeIsNotSaved(paymentType))
      logGABeginCheckoutEvent(price && { currency: price.currencyCode, value: price.moneyGrossAmount });

    const payment = getPaymentDetails(paymentMethod, price, goods.seen);
    const send = () =>
      sendOnce({ order, payment }).catch(async (error) => {
        // Another user may have bought the last one in the meantime.
        if (error.type === EXCEPTION_INVALID_PARAMS) await goods.check();
        throw await getPriceChangedError(error, price, quote.reload);
      });
    let purchased = await send();
    const { paymentType: earlierType = paymentType } = purchased.item;
    if (cancel && earlierType !== paymentType && isAwaitingPayment(purchased.item)) {
      // This is an earlier, unpaid purchase with another payment method, for example from another tab. Cancel it, and
      // buy again with the selected method.
      await cancel(purchased.item);
      purchased = await send();
    }
    const { item, paymentRequest } = purchased;
    // An earlier purchase may have another payment method, and may be paid already.
    const paidBy = item.paymentType ?? paymentType;
    const status = getPaymentStatus(item);
    if (!status && !paymentTypeIsImmediate(paidBy)) {
      if (!paymentRequest) throw new Error('The response contains no payment request.');
      return progress.payAtGateway(item, paymentRequest.id, paidBy);
    }
    if (paymentTypeIsSaved(paidBy)) logCardCharged(item);
    end(item, status ?? PAYMENT_STATUS_SUCCESS);
    options.refetch?.(item).catch(() => undefined);
  });

  return { ...progress, pay: submit, isPaying: isSubmitting };
}
