import { useRef } from 'react';
import { logGABeginCheckoutEvent } from '@/data/analytics/appEvents';
import type { ApiError } from '@/data/api/apiError';
import { SilentError } from '@/data/api/silentError';
import { paymentTypeIsNotSaved, paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import {
  getPaymentStatus,
  logCardCharged,
  PAYMENT_STATUS_SUCCESS,
  type Payable,
  type Payment,
  type PaymentOptions,
  usePayment,
} from './usePayment';

interface Purchased<Item> {
  item: Item;
  /** There for a payment at a gateway. */
  paymentRequest?: PaymentRequest;
}

interface PurchaseOptions<Item extends Payable> extends Omit<PaymentOptions<Item>, 'onEnd'> {
  /** Sends the purchase. It is paid with the answer, or opens a payment at a gateway. */
  create: (paymentMethod: PaymentMethodOption) => Promise<Purchased<Item>>;
  /** Looks for the purchase when the answer to `create` got lost: it may have been made. */
  find?: () => Promise<Item | undefined>;
  /** The quote, where analytics are to know what is about to be paid. */
  price?: PaymentPrice;
}

export interface Purchase<Item extends Payable> extends Omit<Payment<Item>, 'end'> {
  /** Pays in the given way, unless a payment is on its way already. */
  pay: (paymentMethod: PaymentMethodOption) => void;
  /** The request that creates the purchase is running. */
  isPaying: boolean;
}

/**
 * Takes a purchase from the pay button to its result. Credits, invoices, kept cards and the like are paid with the
 * request itself; a gateway shows its own page first. `PurchaseBody` draws where it stands.
 */
export function usePurchase<Item extends Payable>({
  create,
  find,
  price,
  ...options
}: PurchaseOptions<Item>): Purchase<Item> {
  const { end, ...payment } = usePayment(options);
  const createOnce = useCreateOnce(create, find);

  const { submit, isSubmitting } = useSubmit(async (paymentMethod: PaymentMethodOption) => {
    const { type } = paymentMethod;
    if (paymentTypeIsNotSaved(type))
      logGABeginCheckoutEvent(price && { currency: price.currencyCode, value: price.moneyGrossAmount });

    const { item, paymentRequest } = await createOnce(paymentMethod);
    // An earlier purchase that turns up may have been paid in another way, and be paid by now.
    const paidBy = item.paymentType ?? type;
    const status = getPaymentStatus(item);
    if (paymentTypeIsNotSaved(paidBy) && !status) {
      if (!paymentRequest) throw new Error('The server has opened no payment.');
      return payment.payAtGateway(item, paymentRequest.id, paidBy);
    }
    if (paymentTypeIsSaved(paidBy)) logCardCharged(item);
    end(item, status ?? PAYMENT_STATUS_SUCCESS);
    options.read?.(item).catch(() => undefined);
  });

  return { ...payment, pay: submit, isPaying: isSubmitting };
}

/**
 * Nobody pays twice because an answer got lost: the purchase is looked for before it counts as failed,
 * and as long as that fails too, the next try looks again instead of buying anew.
 */
function useCreateOnce<Item extends Payable>(
  create: PurchaseOptions<Item>['create'],
  find: PurchaseOptions<Item>['find'],
): PurchaseOptions<Item>['create'] {
  const findLost = useRef<typeof find>(undefined);

  const recover = async (): Promise<Purchased<Item> | undefined> => {
    const item = await findLost.current?.();
    findLost.current = undefined;
    const requestId = item?.transaction?.money?.payment?.requestId;
    return item && { item, paymentRequest: requestId ? { id: requestId } : undefined };
  };

  return async (paymentMethod) => {
    const recovered = await recover();
    if (recovered) return recovered;
    try {
      return await create(paymentMethod);
    } catch (error) {
      // A proxy in front of the server may give up before the server does.
      const { status = 500 } = error as ApiError;
      if (status < 500 || error instanceof SilentError) throw error;
      findLost.current = find;
      const made = await recover();
      if (made) return made;
      throw error;
    }
  };
}
