import { EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID, EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import { getPriceCredits, getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import type { BillItem } from '@/data/records/billItem';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import {
  PAYMENT_TYPE_CHARGE_CARD,
  PAYMENT_TYPE_CREDITS_COMPANY,
  PAYMENT_TYPE_CREDITS_PERSONAL,
  PAYMENT_TYPE_EXTERNAL,
  PAYMENT_TYPE_FREE,
  PAYMENT_TYPE_PAYPAL,
  PAYMENT_TYPE_STRIPE,
  PAYMENT_TYPE_USER_BILL,
} from '@/data/records/paymentType';
import type { Refund } from '@/data/records/refund';
import type { Transaction } from '@/data/records/transaction';
import { getPaymentUrlByPaymentMethodType } from '@/features/payments/rules/paymentPages';
import { getGrossPrice } from '@/features/payments/rules/taxes';
import type { Data } from './data/data';
import { ownOrigin } from './ownOrigin';
import { Refusal } from './refusal';
import { createId } from './secrets';

const MINUTE = 60_000;
/** How long a purchase waits for its payment at a gateway. */
const PAYMENT_TIME = 15 * MINUTE;
/** Banks take longer. */
const TRANSFER_TIME = MINUTE;

/** What one unit costs; a currency without a price is not accepted. */
export interface UnitPrice {
  credits?: number;
  money?: number;
}

/** How something was paid, as its record carries it. */
export interface Payment {
  paymentType: string;
  transaction?: Transaction;
  billItem?: BillItem;
}

const taxOf = ({ taxEnabled, taxIsInclusive, taxRate }: Organization) =>
  taxEnabled ? { taxEnabled, taxIsInclusive, taxRate } : {};

export function getPrice(organization: Organization, unit: UnitPrice, units: number): PaymentPrice {
  const { currencyCode } = organization;
  const { taxEnabled, ...tax } = taxOf(organization);
  const round = (amount: number) => getPriceRoundedToCurrencyFraction(amount, currencyCode);
  // Unrounded to the cent: the app compares it with the price of the hours to tell whether that has changed since.
  const moneyAmount = getPriceCredits((unit.money ?? 0) * units);
  return {
    currencyCode,
    ...tax,
    ...(unit.money !== undefined && { moneyUnitAmount: unit.money }),
    ...(unit.credits !== undefined && { creditsUnitAmount: unit.credits }),
    moneyAmount,
    moneyGrossAmount: round(getGrossPrice({ price: moneyAmount, taxEnabled, ...tax })),
    creditsAmount: getPriceCredits((unit.credits ?? 0) * units),
    dayPassesAmount: 0,
  };
}

/** The ways in which a person can pay at a location, in the order in which the app lists them. */
export function getPaymentMethods(
  data: Data,
  organization: Organization,
  userRef: string,
  unit: UnitPrice,
  isAdministrator: boolean,
): PaymentMethodOption[] {
  const { currencyCode } = organization;
  const free: PaymentMethodOption = { type: PAYMENT_TYPE_FREE };
  if (!unit.credits && !unit.money) return [free];

  const methods: PaymentMethodOption[] = [];
  const { membership, company } = findPayers(data, organization.id, userRef);
  if (unit.credits && organization.creditsEnabled && membership) {
    const describe = ({ creditsBalance: balance = 0 }: Payer) => ({
      balance,
      balanceInBranch: balance,
      quotePercent: 100,
      organizationRef: organization.id,
      organizationTitle: organization.title,
      membershipRefOwner: membership.id,
    });
    methods.push({
      type: PAYMENT_TYPE_CREDITS_PERSONAL,
      ...describe(membership),
      isCreditsPurchaseAvailable: true,
    });
    if (company) {
      const isManager = membership.companyPermission === USER_COMPANY_MANAGER;
      methods.push({
        type: PAYMENT_TYPE_CREDITS_COMPANY,
        ...describe(company),
        companyTitle: company.title,
        isCreditsPurchaseAvailable: isManager,
        isCreditsPurchaseAvailableByCompanyManager: !isManager,
      });
    }
  }
  if (unit.money) {
    const bill = { currencyCode, membershipRefOwner: membership?.id };
    if (organization.chargeCardEnabled && membership) methods.push({ type: PAYMENT_TYPE_USER_BILL, ...bill });
    if (organization.chargeCardEnabled && company && membership?.companyPermission === USER_COMPANY_MANAGER)
      methods.push({ type: PAYMENT_TYPE_CHARGE_CARD, ...bill });
    for (const { userRef: holder, ...card } of data.paymentMethods) if (holder === userRef) methods.push(card);
    if (organization.stripeConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED)
      methods.push({ type: PAYMENT_TYPE_STRIPE });
    if (organization.paypalConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED)
      methods.push({ type: PAYMENT_TYPE_PAYPAL });
  }
  if (isAdministrator)
    methods.push({ ...free, isAdminBadge: true }, { type: PAYMENT_TYPE_EXTERNAL, currencyCode, isAdminBadge: true });
  return methods;
}

interface Charge {
  organization: Organization;
  userRef: string;
  paymentType: string;
  paymentMethodId?: unknown;
  price: PaymentPrice;
  billItemType: string;
  /** For the page of a gateway. */
  title: string;
  /** Once a gateway has the money; what was bought is kept until then. */
  onPaid?: () => void;
  /** When a gateway won't get it: takes back what was bought. */
  onFailed: () => void;
}

/** Takes the payment, or opens one at a gateway, which then waits for the payer. */
export function charge(data: Data, { organization, userRef, paymentType, price, ...rest }: Charge): Payment {
  const { currencyCode, moneyAmount = 0, moneyGrossAmount = 0, creditsAmount = 0, taxRate, taxIsInclusive } = price;
  const id = createId();
  const item = { amount: moneyAmount, taxRate, taxIsInclusive };
  const money = { id, amount: moneyGrossAmount, currencyCode, paymentType, item };

  if (paymentType === PAYMENT_TYPE_FREE) return { paymentType };
  if (paymentType === PAYMENT_TYPE_EXTERNAL)
    return { paymentType, transaction: { money: { ...money, status: 'APPROVED' } } };
  if (paymentTypeIsCredits(paymentType)) {
    changeCredits(data, organization.id, userRef, paymentType, -creditsAmount);
    return { paymentType, transaction: { credits: { amount: -creditsAmount } } };
  }
  if (paymentTypeIsBill(paymentType)) {
    const { billItemType: type } = rest;
    return {
      paymentType,
      billItem: { id, billRef: 'bill-open', type, ...item, grossAmount: moneyGrossAmount, currencyCode },
    };
  }
  if (paymentTypeIsSaved(paymentType)) {
    const method = data.paymentMethods.find((each) => each.userRef === userRef && each.id === rest.paymentMethodId);
    if (method)
      return {
        paymentType,
        transaction: { money: { ...money, status: 'APPROVED', paymentMethodLabel: method.label } },
      };
  }
  const url = getPaymentUrlByPaymentMethodType({ locale: 'en' }, id, paymentType, ownOrigin);
  if (!url) throw new Refusal(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');

  const transaction: Transaction = { money: { ...money, status: 'PENDING', payment: { requestId: id, url } } };
  const { title, onPaid, onFailed } = rest;
  data.gatewayPayments.set(id, { title, transaction, endDate: Date.now() + PAYMENT_TIME, onPaid, onFailed });
  return { paymentType, transaction };
}

/** What a gateway says of a payment. One that is processing arrives a little later. */
export function endPayment(data: Data, requestId: string, status: 'APPROVED' | 'FAILED' | 'PROCESSING') {
  const payment = data.gatewayPayments.get(requestId);
  if (!payment) return;
  Object.assign(payment.transaction.money ?? {}, { status, payment: undefined });
  if (status === 'PROCESSING') {
    payment.endDate = Date.now() + TRANSFER_TIME;
    return;
  }
  data.gatewayPayments.delete(requestId);
  if (status === 'APPROVED') payment.onPaid?.();
  else payment.onFailed();
}

/** What nobody has paid for in time is taken back. */
export function endLatePayments(data: Data) {
  for (const [requestId, { endDate, transaction }] of data.gatewayPayments)
    if (endDate < Date.now())
      endPayment(data, requestId, transaction.money?.status === 'PROCESSING' ? 'APPROVED' : 'FAILED');
}

interface Cancellation extends Partial<Payment> {
  organizationRef: string;
  userRef: string;
  /** The payment is not given back any more. */
  isTooLate: boolean;
}

/** Gives back what was paid, and tells how much. A payment that still waits at a gateway ends. */
export function refund(data: Data, { organizationRef, userRef, isTooLate, ...payment }: Cancellation): Refund {
  const { paymentType = '', transaction: { money, credits } = {}, billItem } = payment;
  if (money && data.gatewayPayments.delete(money.id ?? '')) {
    Object.assign(money, { status: 'CANCELED', payment: undefined });
    return {};
  }
  if (isTooLate || paymentType === PAYMENT_TYPE_EXTERNAL) return {};
  if (credits) {
    const amount = Math.abs(credits.amount);
    changeCredits(data, organizationRef, userRef, paymentType, amount);
    return { credits: amount };
  }
  return { money: billItem?.grossAmount ?? money?.amount };
}

/** Adds to the credits that pay, or takes from them what is there: first those that lapse. */
export function changeCredits(
  data: Data,
  organizationRef: string,
  userRef: string,
  paymentType: string,
  amount: number,
) {
  const { membership, company } = findPayers(data, organizationRef, userRef);
  const payer = paymentType === PAYMENT_TYPE_CREDITS_COMPANY ? company : membership;
  const balance = getPriceCredits((payer?.creditsBalance ?? 0) + amount);
  if (!payer || balance < 0) throw new Refusal(EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID, 'Not enough credits.');
  const permanent = Math.min(payer.creditsBalancePermanent ?? balance, balance);
  Object.assign(payer, {
    creditsBalance: balance,
    creditsBalancePermanent: permanent,
    creditsBalanceExpiring: getPriceCredits(balance - permanent),
  });
}

function findPayers(data: Data, organizationRef: string, userRef: string) {
  const membership = data.memberships.find(
    (each) => each.type === 'member' && each.organizationRef === organizationRef && each.userRef === userRef,
  );
  const company = data.companies.find(({ id, deleteDate }) => id === membership?.companyRef && !deleteDate);
  return { membership, company };
}
