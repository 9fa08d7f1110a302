import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { Organization } from '@/data/records/organization';
import { join } from '@/data/texts/texts';
import { isFree } from '@/features/payments/rules/priceFields';
import { getPriceSentence } from '@/features/payments/rules/priceSentence';
import { getPriceSwitches } from './deskForm';

interface DeskPriceOptions {
  desk: Desk;
  intl: IntlShape;
  organization: Organization;
}

interface ViewerDeskPriceOptions extends DeskPriceOptions {
  /** Only members can pay with credits. */
  userHasMembershipInNetwork: boolean;
}

/**
 * Whether users have to pay for a desk, with money, credits or day passes. Desks with a price of 0 are free, and offices
 * are rented instead.
 */
export function isDeskPaymentRequired({ desk, organization }: Omit<DeskPriceOptions, 'intl'>): boolean {
  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, moneyPriceDiscounted, type } = desk;
  const hasPriceOf0 =
    (isMoneyEnabled && !moneyPriceDiscounted) ||
    (organization.creditsEnabled && isCreditsEnabled && !creditsPriceDiscounted);
  return type !== DESK_TYPE_OFFICE && !hasPriceOf0 && !isFree(getPriceSwitches(desk));
}

/**
 * Formats the price of a desk in credits and money, such as "2 ☆ • €15.00". Undefined for offices, and for desks with a
 * price of 0.
 */
export function displayDeskPriceLabel({
  desk,
  intl,
  organization,
  userHasMembershipInNetwork,
}: ViewerDeskPriceOptions): string | undefined {
  if (!isDeskPaymentRequired({ desk, organization })) return undefined;

  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, moneyPriceDiscounted } = desk;
  const prices: string[] = [];
  if (isCreditsEnabled && creditsPriceDiscounted && organization.creditsEnabled && userHasMembershipInNetwork)
    prices.push(formatCredits(creditsPriceDiscounted));
  if (isMoneyEnabled && moneyPriceDiscounted)
    prices.push(intl.formatNumber(moneyPriceDiscounted, { style: 'currency', currency: organization.currencyCode }));
  return prices.join(' • ') || undefined;
}

/** Formats the price of a desk without discounts. Undefined for offices. */
export function getDeskListPrice({ desk, intl, organization }: DeskPriceOptions): string | undefined {
  const { creditsPrice = 0, isCreditsEnabled, isMoneyEnabled, moneyPrice = 0, type } = desk;
  if (type === DESK_TYPE_OFFICE) return undefined;
  const price = join(
    [
      organization.creditsEnabled && isCreditsEnabled && formatCredits(creditsPrice),
      isMoneyEnabled &&
        moneyPrice > 0 &&
        intl.formatNumber(moneyPrice, { style: 'currency', currency: organization.currencyCode }),
    ],
    ' • ',
  );
  return price || undefined;
}

/** Formats the price of a desk as a sentence. Undefined if the desk accepts neither credits nor money. */
export function getDeskPriceTextTranslated({
  desk,
  intl,
  organization,
  userHasMembershipInNetwork,
}: ViewerDeskPriceOptions) {
  const { creditsEnabled, currencyCode, taxEnabled, taxIsInclusive, taxRate } = organization;
  const isForCredits = creditsEnabled && desk.isCreditsEnabled && userHasMembershipInNetwork;
  return getPriceSentence({
    intl,
    price: {
      currencyCode,
      creditsUnitAmount: isForCredits ? (desk.creditsPriceDiscounted ?? 0) : undefined,
      moneyUnitAmount: desk.isMoneyEnabled ? (desk.moneyPriceDiscounted ?? 0) : undefined,
      taxRate: taxEnabled ? taxRate : undefined,
      taxIsInclusive,
    },
    unit: 'listedSeatAndDay',
  });
}
