import { getPriceCredits, getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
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
import { getGrossPrice } from '@/features/payments/rules/taxes';
import type { Data } from './data/data';
import { findPayers } from './payers';

/** What one unit costs; a currency without a price is not accepted. */
export interface UnitPrice {
  credits?: number;
  money?: number;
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
