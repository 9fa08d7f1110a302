import { EXCEPTION_BOOKING_PRICE_IS_NOT_VALID } from '@/data/api/exceptions';
import { getPriceCredits, getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import type { Company } from '@/data/records/company';
import { type CoveredGoods, findCovered, type Goods } from '@/data/records/goods';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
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
import { getGrossPrice } from '../../src/data/helpers/taxes';
import { type Asking, findOrganization, isAdministrator } from '../access';
import type { Data } from '../data/data';
import { isCurrent } from '../records';
import { Refusal } from '../refusal';
import { getGateways } from './gateways';
import { getDiscount, getSpendableCredits, isBilled, isCompanyPaying, listPayers, type Payers } from './payers';
import { listSavedOptions } from './paymentMethods';

/** What one unit costs; what has no price is not accepted. */
export interface UnitPrice {
  credits?: number;
  dayPasses?: number;
  money?: number;
}

/** Something that a person may buy at a location. */
export interface Offer {
  organization: Organization;
  userRef: string;
  /** When somebody buys for their company. */
  companyRef?: string;
  goods: Goods;
  /** Without the discounts of the person's plans. */
  price: UnitPrice;
  units: number;
}

const taxOf = ({ taxEnabled, taxIsInclusive, taxRate }: Organization) =>
  taxEnabled ? { taxEnabled, taxIsInclusive, taxRate } : {};

/** What an offer costs the person. */
export const getPrice = (data: Data, { organization, userRef, goods, price, units }: Offer) =>
  sumUp(organization, getDiscountedPrice(data, organization.id, userRef, goods, price), units);

export function sumUp(organization: Organization, unit: UnitPrice, units: number): PaymentPrice {
  const { currencyCode } = organization;
  const { taxEnabled, ...tax } = taxOf(organization);
  const round = (amount: number) => getPriceRoundedToCurrencyFraction(amount, currencyCode);
  // Unrounded to the cent: the app compares it with the price of the hours to tell whether that has changed since.
  const moneyAmount = getPriceCredits((unit.money ?? 0) * units);
  const moneyGrossAmount = round(getGrossPrice({ price: moneyAmount, taxEnabled, ...tax }));
  const creditsAmount = getPriceCredits((unit.credits ?? 0) * units);
  if (!Number.isFinite(moneyGrossAmount) || !Number.isFinite(creditsAmount))
    throw new Refusal(EXCEPTION_BOOKING_PRICE_IS_NOT_VALID, 'Nobody can pay that.');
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

/** The price that a person pays: the biggest discount of their plans counts, at every location; for credits only where that is wanted. */
export function getDiscountedPrice(
  data: Data,
  organizationRef: string,
  userRef: string | undefined,
  goods: Goods,
  { credits, dayPasses, money }: UnitPrice,
): UnitPrice {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  const payers = listPayers(data, '', userRef).flatMap(({ membership, company }) =>
    company ? [membership, company] : [membership],
  );
  const covered = findCovered(goods);
  const percent = Math.max(0, ...payers.map((payer) => (covered ? getDiscount(payer, covered.name) : 0)));
  const discount = (price: number | undefined) => price && getPriceCredits((price * (100 - percent)) / 100);
  return {
    credits: organization?.creditsDiscountEnabled ? discount(credits) : credits,
    dayPasses,
    money: discount(money),
  };
}

/** Whether somebody may have something put onto their own invoice, or onto their company's. */
export function isBillOpen({ company, membership }: Payers, goods: CoveredGoods, paymentType: string): boolean {
  if (paymentType === PAYMENT_TYPE_USER_BILL) return isBilled(membership, goods);
  // What the subscription allows is open to managers, and to those whom they allow it.
  const isManager = membership.companyPermission === USER_COMPANY_MANAGER;
  return Boolean(company && isBilled(company, goods) && (isManager || company[`billMembers${goods}`]));
}

/** Whether somebody can buy credits where they are a member: there are packages, and a way to pay for them. */
function areCreditsOnSale(asking: Asking, payers: Payers): boolean {
  const { data } = asking;
  const organization = findOrganization(asking, payers.membership.organizationRef);
  const isInvoiceOpen = [PAYMENT_TYPE_USER_BILL, PAYMENT_TYPE_CHARGE_CARD].some((type) =>
    isBillOpen(payers, 'Credits', type),
  );
  return (
    payers.membership.type === 'member' &&
    data.creditOptions.some((option) => option.organizationRef === organization.id && isCurrent(option)) &&
    ((organization.chargeCardEnabled && isInvoiceOpen) || getGateways(data, organization, 'Credits').length > 0)
  );
}

/** The ways in which a person can pay at a location, in the order in which the app lists them. */
export function getPaymentMethods(asking: Asking, offer: Offer): PaymentMethodOption[] {
  const { organization, userRef, goods } = offer;
  const { money, ...price } = getDiscountedPrice(asking.data, organization.id, userRef, goods, offer.price);
  const credits = organization.creditsEnabled ? price.credits : undefined;
  const { id: organizationRef, currencyCode } = organization;
  const free: PaymentMethodOption = { type: PAYMENT_TYPE_FREE };
  // Nobody pays for what is free in one way. What costs only credits or day passes isn't given away where the location
  // takes none any more.
  if (credits === 0 || money === 0 || (!price.credits && !price.dayPasses && !money)) return [free];

  // What people have at other locations is theirs alone to spend.
  const covered = findCovered(goods);
  const isEverythingOpen = covered?.isBookable && userRef === asking.viewer?.userRef;
  const payers = listPayers(asking.data, organizationRef, userRef).filter(
    ({ membership }) => isEverythingOpen || membership.organizationRef === organizationRef,
  );
  const methods: PaymentMethodOption[] = [];
  if (credits)
    for (const payer of payers) {
      const { membership, company } = payer;
      const isOnSale = areCreditsOnSale(asking, payer);
      const isManager = membership.companyPermission === USER_COMPANY_MANAGER;
      const describe = (holder: Membership | Company) => {
        const spendable = getSpendableCredits(holder, organizationRef);
        return {
          balance: holder.creditsBalance ?? 0,
          balanceInBranch: spendable.credits,
          quotePercent: spendable.percent,
          organizationRef: holder.organizationRef,
          organizationTitle: findOrganization(asking, holder.organizationRef).title,
          membershipRefOwner: membership.id,
        };
      };
      methods.push({
        type: PAYMENT_TYPE_CREDITS_PERSONAL,
        ...describe(membership),
        isCreditsPurchaseAvailable: isOnSale,
      });
      if (company)
        methods.push({
          type: PAYMENT_TYPE_CREDITS_COMPANY,
          ...describe(company),
          companyRef: company.id,
          companyTitle: company.title,
          isCreditsPurchaseAvailable: isOnSale && isManager,
          isCreditsPurchaseAvailableByCompanyManager: isOnSale && !isManager,
        });
    }
  const here = payers.find(({ membership }) => membership.organizationRef === organizationRef);
  if (price.dayPasses && organization.dayPassesEnabled && here) {
    const describe = ({ dayPassesBalance: balance = 0 }: Membership | Company) => ({
      balance,
      membershipRefOwner: here.membership.id,
    });
    methods.push({ type: PAYMENT_TYPE_DAY_PASSES_PERSONAL, ...describe(here.membership) });
    if (here.company)
      methods.push({
        type: PAYMENT_TYPE_DAY_PASSES_COMPANY,
        ...describe(here.company),
        companyRef: here.company.id,
      });
  }
  if (money) {
    const bill = { currencyCode, membershipRefOwner: here?.membership.id };
    if (organization.chargeCardEnabled && covered) {
      const types = offer.companyRef ? [PAYMENT_TYPE_CHARGE_CARD] : [PAYMENT_TYPE_USER_BILL, PAYMENT_TYPE_CHARGE_CARD];
      const open = types.filter((type) => here && isBillOpen(here, covered.name, type));
      for (const type of open)
        methods.push({ type, ...bill, companyRef: isCompanyPaying(type) ? here?.company?.id : undefined });
    }
    methods.push(
      ...listSavedOptions(asking.data, goods, { organizationRef, userRef, companyRef: offer.companyRef }),
      ...getGateways(asking.data, organization, goods).map((type) => ({ type })),
    );
  }
  if (covered?.isBookable && isAdministrator(asking, organizationRef))
    methods.push({ ...free, isAdminBadge: true }, { type: PAYMENT_TYPE_EXTERNAL, currencyCode, isAdminBadge: true });
  return methods;
}
