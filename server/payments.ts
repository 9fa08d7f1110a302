import { EXCEPTION_BOOKING_CREDITS_BALANCE_INVALID, EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import {
  paymentTypeIsBill,
  paymentTypeIsCredits,
  paymentTypeIsNotSaved,
  paymentTypeIsSaved,
} from '@/data/helpers/paymentTypes';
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
import { getGrossPrice } from '@/features/payments/rules/taxes';
import type { Data } from './data/data';
import { Refusal } from './refusal';
import { createId } from './secrets';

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
  const moneyAmount = unit.money === undefined ? 0 : round(unit.money * units);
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
    for (const { id, type, label } of data.paymentMethods.filter((method) => method.userRef === userRef))
      methods.push({ id, type, label });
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
  onPaid: () => void;
  onFailed: () => void;
}

/** Takes the payment, or opens one at a gateway, which then waits for the payer. */
export function charge(data: Data, { organization, userRef, paymentType, price, ...rest }: Charge): Payment {
  const { currencyCode, moneyAmount = 0, moneyGrossAmount = 0, creditsAmount = 0 } = price;
  const money = { id: createId(), amount: moneyGrossAmount, currencyCode, paymentType };

  if (paymentType === PAYMENT_TYPE_FREE) return { paymentType };
  if (paymentType === PAYMENT_TYPE_EXTERNAL)
    return { paymentType, transaction: { money: { ...money, status: 'APPROVED' } } };
  if (paymentTypeIsCredits(paymentType)) {
    changeCredits(data, organization.id, userRef, paymentType, -creditsAmount);
    return { paymentType, transaction: { credits: { amount: -creditsAmount } } };
  }
  if (paymentTypeIsBill(paymentType))
    return {
      paymentType,
      billItem: {
        id: createId(),
        billRef: 'bill-open',
        type: rest.billItemType,
        amount: moneyAmount,
        grossAmount: moneyGrossAmount,
        taxRate: price.taxRate,
        taxIsInclusive: price.taxIsInclusive,
        currencyCode,
      },
    };
  if (paymentTypeIsSaved(paymentType)) {
    const method = data.paymentMethods.find((each) => each.userRef === userRef && each.id === rest.paymentMethodId);
    if (method)
      return {
        paymentType,
        transaction: { money: { ...money, status: 'APPROVED', paymentMethodLabel: method.label } },
      };
  }
  if (paymentTypeIsNotSaved(paymentType)) {
    const requestId = createId();
    const { title, onPaid, onFailed } = rest;
    data.gatewayPayments.set(requestId, { title, amount: moneyGrossAmount, currencyCode, onPaid, onFailed });
    return { paymentType, transaction: { money: { ...money, status: 'PENDING', payment: { requestId } } } };
  }
  throw new Refusal(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'This cannot be paid that way.');
}

/** Gives back what was paid; tells how much for the person who cancelled. */
export function refund(data: Data, organizationRef: string, userRef: string, payment: Partial<Payment>): Refund {
  const { paymentType = '', transaction, billItem } = payment;
  if (transaction?.credits) {
    const credits = Math.abs(transaction.credits.amount);
    changeCredits(data, organizationRef, userRef, paymentType, credits);
    return { credits };
  }
  if (billItem) return { money: billItem.grossAmount };
  if (transaction?.money?.status === 'APPROVED') return { money: transaction.money.amount };
  return {};
}

/** Adds to the credits that pay, or takes from them what is there. */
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
  payer.creditsBalance = balance;
}

function findPayers(data: Data, organizationRef: string, userRef: string) {
  const membership = data.memberships.find(
    (each) => each.type === 'member' && each.organizationRef === organizationRef && each.userRef === userRef,
  );
  const company = data.companies.find(({ id, deleteDate }) => id === membership?.companyRef && !deleteDate);
  return { membership, company };
}
