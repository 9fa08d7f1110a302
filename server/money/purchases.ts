import { EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/money/paymentTypes';
import { getPriceCredits } from '@/data/money/prices';
import { findPlanGoods } from '@/data/records/goods';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { ShownPrice } from '@/features/payments/rules/paymentDetails';
import { isAdministrator, isCompanyManager } from '../access';
import type { Call } from '../api';
import type { StoredPaymentMethod } from '../areas/paymentMethods/data';
import { isNonNegativeNumber } from '../fields';
import { findOrCreateMembership } from '../members';
import { parseId, parseObject } from '../records';
import { RequestError } from '../requestError';
import { assertShownValuesUnchanged } from '../shownValues';
import { findPayersOfUser, isCompanyPaying } from './payers';
import { charge, type Payment } from './payments';
import { getPaymentOptions, getPrice, getTotalPrice, type Offer } from './quotes';
import { recordPayment } from './transactions';

/** Returns the price that an administrator has entered for a booking, if any. */
export function parseAdministratorPrice({ body, ...context }: Call, { goods, organization }: Offer) {
  if (!findPlanGoods(goods)?.isBookable || !isAdministrator(context, organization.id)) return {};
  const [credits, money] = [body.priceCredits, body.priceMoney].map((price) => {
    if (price === undefined || price === null) return undefined;
    if (isNonNegativeNumber(price)) return price;
    throw new RequestError(EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, 'That is no price.');
  });
  return { credits, money };
}

export function getChargedPrice(call: Call, offer: Offer): PaymentPrice {
  const price = getPrice(call.data, offer);
  const { credits, money } = parseAdministratorPrice(call, offer);
  const { moneyAmount, moneyGrossAmount } =
    money === undefined ? price : getTotalPrice(offer.organization, { money }, 1);
  return { ...price, moneyAmount, moneyGrossAmount, creditsAmount: credits ?? price.creditsAmount };
}

/** Rejects a purchase if the price differs from the one shown to the user. */
export function assertShownPriceUnchanged({ body }: Call, paymentType: string, charged: PaymentPrice) {
  const { priceCredits: creditsAmount, priceMoney: moneyAmount } = body;
  const seen: Record<string, unknown> = { creditsAmount, moneyAmount, ...parseObject(body.price) };
  const isOther = (name: keyof ShownPrice) => {
    const amount = seen[name];
    return typeof amount === 'number' && getPriceCredits(amount) !== getPriceCredits(charged[name] ?? 0);
  };
  if (getChargedPriceFields(paymentType).some(isOther))
    throw new RequestError(EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, 'The price has changed.');
}

/** Returns the amounts of a price that matter for a payment type. */
function getChargedPriceFields(paymentType: string): (keyof ShownPrice)[] {
  if (paymentTypeIsDayPasses(paymentType)) return [];
  if (paymentTypeIsCredits(paymentType)) return ['creditsAmount'];
  const money = ['moneyAmount', 'moneyGrossAmount'] as const;
  return paymentType === PAYMENT_TYPE_FREE ? ['creditsAmount', ...money] : [...money];
}

interface PurchasedItem {
  id: string | number;
  /** A company that was founded with the purchase, and pays for it. */
  company?: { id: string };
}

interface Purchase<Item extends PurchasedItem> extends Offer {
  paymentType: string;
  /** The item for sale, as shown to buyers. */
  sold: object;
  /** Shown on the page of the payment gateway. */
  title: string;
  /** Stores the purchased record, with its payment. */
  create: (payment: Payment) => Item;
  /** Removes the purchased record if its payment fails or expires. */
  remove: (item: Item) => void;
  /**
   * Called when the purchase is complete, for example to notify administrators: after a payment at a gateway, otherwise
   * at once. `card` is the saved payment method that was charged.
   */
  onBought?: (item: Item, card: StoredPaymentMethod | undefined) => void;
}

/**
 * Sells something at the quoted price, with one of the offered payment methods. If the payer has to pay at a gateway,
 * the result contains the payment request.
 */
export function buy<Item extends PurchasedItem>(
  call: Call,
  { paymentType, sold, title, create, remove, onBought, ...offer }: Purchase<Item>,
) {
  const { membershipId, paymentMethodId } = call.body;
  const price = getChargedPrice(call, offer);
  assertShownPriceUnchanged(call, paymentType, price);
  const payer = isCompanyPaying(paymentType)
    ? findPayersOfUser(call.data, offer.organization.id, offer.userRef, membershipId)?.company
    : undefined;
  assertShownValuesUnchanged(call.body.seen, { ...sold, payingCompanyRef: payer?.id });
  // Cards are identified by their id, and credits by their membership.
  const offered = getPaymentOptions(call, offer).find(
    ({ type, id, membershipRefOwner: payer }) =>
      type === paymentType &&
      (id === undefined || id === paymentMethodId) &&
      (!payer || !membershipId || String(payer) === parseId(membershipId)),
  );
  if (!offered) throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');

  // Members who aren't managers pay with their own money, so a new card is saved for them instead of the company.
  const managedRef = isCompanyManager(call, offer.companyRef) ? offer.companyRef : undefined;
  const payment = charge(call.data, {
    ...offer,
    companyRef: managedRef,
    createdByRef: call.viewer.userRef,
    paymentType,
    membershipId,
    paymentMethodId,
    price,
    title,
    onPaid: (newCard) => onBought?.(item, newCard),
    onFailed: () => remove(item),
  });
  const item = create(payment);
  const { billItem } = payment;
  const line = billItem && call.data.billItems.find(({ id }) => id === billItem.id);
  for (const each of [billItem, line]) if (each) each.itemRef = String(item.id);
  const { organization, userRef, goods } = offer;
  // Add the buyer to the location's nonmembers, where administrators can find them.
  findOrCreateMembership(call.data, { organizationRef: organization.id, userRef });
  recordPayment(call.data, {
    ...payment,
    organizationRef: organization.id,
    userRef,
    companyRef: managedRef ?? item.company?.id ?? payment.transaction?.money?.company?.id,
    createdByRef: call.viewer.userRef,
    goods,
    itemRef: String(item.id),
  });
  const requestId = payment.transaction?.money?.payment?.requestId;
  const waiting = call.data.gatewayPayments.get(requestId ?? '');
  // Save the card for the company that is founded with the purchase.
  if (waiting && item.company) waiting.owner = { organizationRef: organization.id, companyRef: item.company.id };
  const card = call.data.paymentMethods.find(({ id }) => id === offered.id);
  if (!requestId) onBought?.(item, card);
  return { item, paymentRequest: requestId ? { id: requestId } : undefined };
}
