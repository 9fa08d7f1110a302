import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { join } from '@/data/texts/texts';

/** Price of a single item. An amount is undefined if the option can't be paid with credits or money. */
interface OptionPrices {
  credits?: number;
  money?: number;
}

type LocationPriceSettings = Pick<Organization, 'creditsEnabled' | 'currencyCode'>;

interface OptionPriceLabelOptions {
  intl: IntlShape;
  organization: LocationPriceSettings;
}

interface ViewerOptionPriceLabelOptions extends OptionPriceLabelOptions {
  /** Whether the user is a member, because only members have credits. */
  userHasMembershipInNetwork: boolean;
}

/** Returns the user's prices for an option, without credits if the location doesn't use them. */
function getOptionPrices(
  option: ProductOption,
  { creditsEnabled }: Pick<LocationPriceSettings, 'creditsEnabled'>,
): OptionPrices {
  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, moneyPriceDiscounted } = option;
  return {
    credits: creditsEnabled && isCreditsEnabled ? creditsPriceDiscounted : undefined,
    money: isMoneyEnabled ? moneyPriceDiscounted : undefined,
  };
}

/**
 * Whether an option is free: it has no price, or one of its prices is 0. An option that only costs credits isn't free
 * if the location doesn't use credits. In that case, it can't be ordered.
 */
export function isOptionFree(option: ProductOption, location: Pick<LocationPriceSettings, 'creditsEnabled'>): boolean {
  const { credits, money } = getOptionPrices(option, location);
  return credits === 0 || money === 0 || !(option.isCreditsEnabled || option.isMoneyEnabled);
}

/** Formats prices, such as "3 ☆ • €12.50". */
const formatPrices = ({ intl, organization }: OptionPriceLabelOptions, { credits, money }: OptionPrices) =>
  join(
    [
      credits !== undefined && formatCredits(credits),
      money !== undefined && intl.formatNumber(money, { style: 'currency', currency: organization.currencyCode }),
    ],
    ' • ',
  );

const getFreeLabel = (intl: IntlShape) => intl.formatMessage({ defaultMessage: 'Free' });

/** Formats the user's price for an option. Undefined if it only costs credits, and the user can't have any. */
export const displayProductOptionPriceLabel = ({
  option,
  ...labelled
}: ViewerOptionPriceLabelOptions & { option: ProductOption }) =>
  getProductPricesValue({ ...labelled, productOptions: [option] });

/**
 * Formats the lowest prices of a product. The lowest price in credits and the lowest price in money can belong to
 * different options.
 */
export function getProductPricesValue({
  productOptions,
  userHasMembershipInNetwork,
  ...labelled
}: ViewerOptionPriceLabelOptions & { productOptions: ProductOption[] }): string | undefined {
  const { organization } = labelled;
  if (productOptions.length === 0 || productOptions.some((option) => isOptionFree(option, organization)))
    return getFreeLabel(labelled.intl);
  const prices = productOptions.map((option) => getOptionPrices(option, organization));
  const getLowest = (name: keyof OptionPrices) => {
    const known = prices.flatMap((price) => price[name] ?? []);
    return known.length > 0 ? Math.min(...known) : undefined;
  };
  return (
    formatPrices(labelled, {
      credits: userHasMembershipInNetwork ? getLowest('credits') : undefined,
      money: getLowest('money'),
    }) || undefined
  );
}

/** Formats the price of an option without discounts, for administrators. */
export function displayProductOptionPriceFullLabel({
  option,
  ...labelled
}: OptionPriceLabelOptions & { option: ProductOption }) {
  const { isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = option;
  if (!isCreditsEnabled && !isMoneyEnabled) return getFreeLabel(labelled.intl);
  const isOnlyPrice = !isMoneyEnabled;
  return formatPrices(labelled, {
    credits: isCreditsEnabled && (isOnlyPrice || labelled.organization.creditsEnabled) ? priceCredits : undefined,
    money: isMoneyEnabled ? priceMoney : undefined,
  });
}
