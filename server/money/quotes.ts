import { EXCEPTION_BOOKING_PRICE_IS_NOT_VALID } from '@/data/api/exceptions';
import { paymentTypeIsCredits } from '@/data/money/paymentTypes';
import { getPriceCredits, getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { getGrossPrice } from '@/data/money/taxes';
import type { Company } from '@/data/records/company';
import { findPlanGoods, type Goods, type PlanGoods } from '@/data/records/goods';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { PaymentKind } from '@/data/records/paymentKinds';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import {
  PAYMENT_TYPE_CHARGE_CARD,
  PAYMENT_TYPE_CREDITS_COMPANY,
  PAYMENT_TYPE_CREDITS_PERSONAL,
  PAYMENT_TYPE_DAY_PASSES_COMPANY,
  PAYMENT_TYPE_DAY_PASSES_PERSONAL,
  PAYMENT_TYPE_EXTERNAL,
  PAYMENT_TYPE_FREE,
  PAYMENT_TYPE_USER_BILL,
} from '@/data/records/paymentType';
import { findOrganization, isAdministrator, type RequestContext } from '../access';
import type { Data } from '../data/data';
import { isNotDeleted } from '../records';
import { RequestError } from '../requestError';
import { getGateways } from './gateways';
import {
  canPayByInvoice,
  getDiscount,
  getSpendableCredits,
  isCompanyPaying,
  listPayersOfUser,
  type MembershipAndCompany,
} from './payers';
import { listSavedPaymentOptions } from './paymentMethods';

/** Price of one unit. Payment methods without a price aren't accepted. */
export interface UnitPrice {
  credits?: number;
  dayPasses?: number;
  money?: number;
}

/** Something that a user can buy at a location. */
export interface Offer {
  organization: Organization;
  userRef: string;
  /** Set if the user buys for their company. */
  companyRef?: string;
  goods: Goods;
  /** Before the discounts of the user's plans. */
  price: UnitPrice;
  units: number;
}

const getTaxSettings = ({ taxEnabled, taxIsInclusive, taxRate }: Organization) =>
  taxEnabled ? { taxEnabled, taxIsInclusive, taxRate } : {};

/** The total price for the user, including discounts and taxes. */
export const getPrice = (data: Data, { organization, userRef, goods, price, units }: Offer) =>
  getTotalPrice(organization, getDiscountedPrice(data, organization.id, userRef, goods, price), units);

export function getTotalPrice(organization: Organization, unit: UnitPrice, units: number): PaymentPrice {
  const { currencyCode } = organization;
  const { taxEnabled, ...tax } = getTaxSettings(organization);
  const round = (amount: number) => getPriceRoundedToCurrencyFraction(amount, currencyCode);
  // Not rounded to cents: the app compares it with the price of the booked hours to find out whether the price has
  // changed.
  const moneyAmount = getPriceCredits((unit.money ?? 0) * units);
  const moneyGrossAmount = round(getGrossPrice({ price: moneyAmount, taxEnabled, ...tax }));
  const creditsAmount = getPriceCredits((unit.credits ?? 0) * units);
  if (!Number.isFinite(moneyGrossAmount) || !Number.isFinite(creditsAmount))
    throw new RequestError(EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, 'Nobody can pay that.');
  return {
    currencyCode,
    ...tax,
    ...(unit.money !== undefined && { moneyUnitAmount: unit.money }),
    ...(unit.credits !== undefined && { creditsUnitAmount: unit.credits }),
    moneyAmount,
    moneyGrossAmount,
    creditsAmount,
    dayPassesAmount: (unit.dayPasses ?? 0) * units,
  };
}

/**
 * Returns the price with the highest discount of the user's plans, which apply at all locations. Prices in credits are
 * only discounted if the location has turned that on.
 */
export function getDiscountedPrice(
  data: Data,
  organizationRef: string,
  userRef: string | undefined,
  goods: Goods,
  { credits, dayPasses, money }: UnitPrice,
): UnitPrice {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  const payers = listPayersOfUser(data, '', userRef).flatMap(({ membership, company }) =>
    company ? [membership, company] : [membership],
  );
  const covered = findPlanGoods(goods);
  const percent = Math.max(0, ...payers.map((payer) => (covered ? getDiscount(payer, covered.name) : 0)));
  const discount = (price: number | undefined) => price && getPriceCredits((price * (100 - percent)) / 100);
  return {
    credits: organization?.creditsDiscountEnabled ? discount(credits) : credits,
    dayPasses,
    money: discount(money),
  };
}

/** Whether a user may buy something on their own invoice, or on that of their company. */
export function canUserPayByInvoice(
  { company, membership }: MembershipAndCompany,
  goods: PlanGoods,
  paymentType: string,
): boolean {
  if (paymentType === PAYMENT_TYPE_USER_BILL) return canPayByInvoice(membership, goods);
  // Managers may buy everything that the subscription covers. They decide what other members may buy.
  const isManager = membership.companyPermission === USER_COMPANY_MANAGER;
  return Boolean(company && canPayByInvoice(company, goods) && (isManager || company[`billMembers${goods}`]));
}

/**
 * Whether the user can buy credits: they are a member, and their location has credit packages and a way to pay for
 * them.
 */
function canBuyCredits(context: RequestContext, payers: MembershipAndCompany): boolean {
  const { data } = context;
  const organization = findOrganization(context, payers.membership.organizationRef);
  const isInvoiceOpen = [PAYMENT_TYPE_USER_BILL, PAYMENT_TYPE_CHARGE_CARD].some((type) =>
    canUserPayByInvoice(payers, 'Credits', type),
  );
  return (
    payers.membership.type === 'member' &&
    data.creditOptions.some((option) => option.organizationRef === organization.id && isNotDeleted(option)) &&
    ((organization.chargeCardEnabled && isInvoiceOpen) || getGateways(data, organization, 'Credits').length > 0)
  );
}

/** Returns the payment methods that the user has at a location, in the order in which the app lists them. */
export function getPaymentOptions(context: RequestContext, offer: Offer): PaymentMethodOption[] {
  const { organization, userRef, goods } = offer;
  const { id: organizationRef, currencyCode, creditsEnabled, dayPassesEnabled } = organization;
  const { credits, dayPasses, money } = getDiscountedPrice(context.data, organizationRef, userRef, goods, offer.price);
  const free: PaymentMethodOption = { type: PAYMENT_TYPE_FREE };
  // Something is free if one of its prices is 0. It isn't free if the location no longer accepts its only price, such
  // as credits.
  if ((creditsEnabled && credits === 0) || money === 0 || (!credits && !dayPasses && !money)) return [free];

  // Administrators who buy for a user can't spend that user's credits of other locations.
  const isBookable = findPlanGoods(goods)?.isBookable;
  const isEverythingOpen = isBookable && userRef === context.viewer?.userRef;
  const payers = listPayersOfUser(context.data, organizationRef, userRef).filter(
    ({ membership }) => isEverythingOpen || membership.organizationRef === organizationRef,
  );
  const here = payers.find(({ membership }) => membership.organizationRef === organizationRef);
  const isNegotiable = isBookable && isAdministrator(context, organizationRef);
  const offered: Record<PaymentKind, PaymentMethodOption[]> = {
    credits:
      creditsEnabled && credits ? payers.flatMap((payer) => listCreditsOptions(context, payer, organizationRef)) : [],
    dayPasses: dayPassesEnabled && dayPasses && here ? listDayPassesOptions(here) : [],
    invoices: money ? listPayByInvoiceOptions(offer, here) : [],
    paymentGateway: money ? listCardAndGatewayOptions(context.data, offer) : [],
    free: isNegotiable ? [{ ...free, isAdminBadge: true }] : [],
    externalPayment: isNegotiable ? [{ type: PAYMENT_TYPE_EXTERNAL, currencyCode, isAdminBadge: true }] : [],
  };
  return Object.values(offered).flat();
}

/** Returns the price of an offer, and the user's payment methods. */
export function createQuote(context: RequestContext, offer: Offer) {
  const paymentMethods = getPaymentOptions(context, offer);
  const price = getPrice(context.data, offer);
  const { creditsUnitAmount, ...inMoney } = price;
  // Only show a price in credits if the user can pay with credits.
  const hasCredits = paymentMethods.some(({ type }) => paymentTypeIsCredits(type));
  return { paymentMethods, price: hasCredits ? price : inMoney };
}

/** The user's own credits, and those of their company. */
function listCreditsOptions(
  context: RequestContext,
  payers: MembershipAndCompany,
  spentAt: string,
): PaymentMethodOption[] {
  const { membership, company } = payers;
  const isOnSale = canBuyCredits(context, payers);
  const isManager = membership.companyPermission === USER_COMPANY_MANAGER;
  const describe = (holder: Membership | Company) => {
    const spendable = getSpendableCredits(holder, spentAt);
    return {
      balance: holder.creditsBalance ?? 0,
      balanceInBranch: spendable.credits,
      quotePercent: spendable.percent,
      organizationRef: holder.organizationRef,
      organizationTitle: findOrganization(context, holder.organizationRef).title,
      membershipRefOwner: membership.id,
    };
  };
  const own = { type: PAYMENT_TYPE_CREDITS_PERSONAL, ...describe(membership), isCreditsPurchaseAvailable: isOnSale };
  if (!company) return [own];
  return [
    own,
    {
      type: PAYMENT_TYPE_CREDITS_COMPANY,
      ...describe(company),
      companyRef: company.id,
      companyTitle: company.title,
      isCreditsPurchaseAvailable: isOnSale && isManager,
      isCreditsPurchaseAvailableByCompanyManager: isOnSale && !isManager,
    },
  ];
}

function listDayPassesOptions({ membership, company }: MembershipAndCompany): PaymentMethodOption[] {
  const describe = ({ dayPassesBalance: balance = 0 }: Membership | Company) => ({
    balance,
    membershipRefOwner: membership.id,
  });
  const own = { type: PAYMENT_TYPE_DAY_PASSES_PERSONAL, ...describe(membership) };
  return company
    ? [own, { type: PAYMENT_TYPE_DAY_PASSES_COMPANY, ...describe(company), companyRef: company.id }]
    : [own];
}

function listPayByInvoiceOptions(
  { companyRef, goods, organization }: Offer,
  payers: MembershipAndCompany | undefined,
): PaymentMethodOption[] {
  const covered = findPlanGoods(goods);
  if (!organization.chargeCardEnabled || !covered || !payers) return [];
  const types = companyRef ? [PAYMENT_TYPE_CHARGE_CARD] : [PAYMENT_TYPE_USER_BILL, PAYMENT_TYPE_CHARGE_CARD];
  return types
    .filter((type) => canUserPayByInvoice(payers, covered.name, type))
    .map((type) => ({
      type,
      currencyCode: organization.currencyCode,
      membershipRefOwner: payers.membership.id,
      companyRef: isCompanyPaying(type) ? payers.company?.id : undefined,
    }));
}

const listCardAndGatewayOptions = (
  data: Data,
  { companyRef, goods, organization, userRef }: Offer,
): PaymentMethodOption[] => [
  ...listSavedPaymentOptions(data, goods, { organizationRef: organization.id, userRef, companyRef }),
  ...getGateways(data, organization, goods).map((type) => ({ type })),
];
