import { EXCEPTION_PAYMENT_FAILED, EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { paymentTypeIsSaved } from '@/data/money/paymentTypes';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItemType,
} from '@/data/records/billItem';
import { findPlanGoods, type PlanGoods } from '@/data/records/goods';
import { getPaymentKind, type PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { Transaction } from '@/data/records/transaction';
import type { Data, GatewayPayment } from '../data/data';
import { RequestError } from '../requestError';
import { createId } from '../secrets';
import { startGatewayPayment } from './gatewayPayments';
import { addToActiveDraft, type StoredBillItem } from './invoices';
import { addDayPasses, chargeCredits, findPayersOfUser, isCompanyPaying } from './payers';
import type { Offer } from './quotes';

/** Payment details of a purchased record. */
export interface Payment {
  paymentType: string;
  transaction?: Transaction;
  billItem?: StoredBillItem;
}

interface Charge extends Pick<Offer, 'organization' | 'userRef' | 'companyRef' | 'goods'> {
  paymentType: string;
  /** The user who buys, for themselves or for another user. */
  createdByRef: string;
  /** The membership that pays, if the request specifies one. */
  membershipId?: unknown;
  paymentMethodId?: unknown;
  price: PaymentPrice;
  /** Shown on the page of the payment gateway. */
  title: string;
  /** Called when a gateway has received the payment. The purchase is reserved until then. */
  onPaid?: GatewayPayment['onPaid'];
  /** Called when a payment at a gateway has failed, to undo the purchase. */
  onFailed: () => void;
}

const billItemTypes: Record<PlanGoods, BillItemType> = {
  RoomBooking: BILL_ITEM_TYPE_ROOM_BOOKING,
  DeskBooking: BILL_ITEM_TYPE_DESK_BOOKING,
  Event: BILL_ITEM_TYPE_EVENT_USER,
  Service: BILL_ITEM_TYPE_SERVICE_APPLICATION,
  Credits: BILL_ITEM_TYPE_CREDITS,
};

/** Charges the payer, or starts a payment that the payer has to complete at a gateway. */
export function charge(data: Data, { organization, userRef, goods, paymentType, price, ...rest }: Charge): Payment {
  const { currencyCode, moneyAmount = 0, moneyGrossAmount = 0, creditsAmount = 0, dayPassesAmount = 0 } = price;
  const { taxRate, taxIsInclusive } = price;
  const id = createId();
  const item = { amount: moneyAmount, taxRate, taxIsInclusive };
  const money = { id, amount: moneyGrossAmount, currencyCode, paymentType, item };
  const { company: employer, membership } = findPayersOfUser(data, organization.id, userRef, rest.membershipId) ?? {};
  const card = paymentTypeIsSaved(paymentType)
    ? data.paymentMethods.find((each) => each.id === rest.paymentMethodId)
    : undefined;
  const company = isCompanyPaying(paymentType) ? employer : data.companies.find((each) => each.id === card?.companyRef);
  const payer = company && { company: { id: company.id, title: company.title } };

  const pay: Record<PaymentKind, () => Omit<Payment, 'paymentType'>> = {
    free: () => ({}),
    credits: () => {
      const spent = chargeCredits(company ?? membership, organization.id, creditsAmount);
      // Credits of another location are stored with its title.
      const owner = data.organizations.find(({ id }) => id === membership?.organizationRef);
      const place = owner && owner.id !== organization.id && { organization: { title: owner.title } };
      const credits = {
        ...spent,
        membership: { id: membership?.id, ...place },
        ...(payer && { company: { ...payer.company, ...place } }),
      };
      return { transaction: { credits } };
    },
    dayPasses: () => {
      addDayPasses(company ?? membership, -dayPassesAmount);
      return { transaction: { dayPasses: { amount: -dayPassesAmount, ...payer } } };
    },
    invoices: () => {
      const covered = findPlanGoods(goods);
      if (!covered) throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'That is put on no invoice.');
      const line = {
        id,
        type: billItemTypes[covered.name],
        goods: covered.name,
        ...item,
        grossAmount: moneyGrossAmount,
        currencyCode,
        userCreatedBy: { id: rest.createdByRef },
        ...payer,
      };
      const payerRef = company ? { companyRef: company.id } : { membershipRef: String(membership?.id) };
      // Copy the line: the sale's `billItem` contains the total price, which may later be spread over several invoice
      // lines.
      return { billItem: { ...addToActiveDraft(data, organization, payerRef, line) } };
    },
    externalPayment: () => ({ transaction: { money: { ...money, status: 'APPROVED' } } }),
    paymentGateway: () => {
      if (card?.isDeclined)
        throw new RequestError(EXCEPTION_PAYMENT_FAILED, 'The card was declined. Try a different payment method.');
      if (card)
        return { transaction: { money: { ...money, ...payer, status: 'APPROVED', paymentMethodLabel: card.label } } };
      const { companyRef, createdByRef: userRef } = rest;
      const owner = { organizationRef: organization.id, ...(companyRef ? { companyRef } : { userRef }) };
      return { transaction: startGatewayPayment(data, paymentType, money, { ...rest, owner }) };
    },
  };
  return { paymentType, ...pay[getPaymentKind(paymentType)]() };
}
