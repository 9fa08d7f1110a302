import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';
import { join } from '@/data/texts/texts';

/** What one item costs. An absent price is not taken. */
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
  /** Credits belong to members. */
  userHasMembershipInNetwork: boolean;
}

/** What the viewer pays for an option in one of the ways that the location takes. */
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
 * Nobody pays for what has no price, or is free in one of the ways. What costs credits only has one also where the
 * location takes none any more: nobody gets it then.
 */
export function isOptionFree(option: ProductOption, place: Pick<LocationPriceSettings, 'creditsEnabled'>): boolean {
  const { credits, money } = getOptionPrices(option, place);
  return credits === 0 || money === 0 || !(option.isCreditsEnabled || option.isMoneyEnabled);
}

/** "3 ☆ • €12.50" */
const formatPrices = ({ intl, organization }: OptionPriceLabelOptions, { credits, money }: OptionPrices) =>
  join(
    [
      credits !== undefined && formatCredits(credits),
      money !== undefined && intl.formatNumber(money, { style: 'currency', currency: organization.currencyCode }),
    ],
    ' • ',
  );

const getFreeLabel = (intl: IntlShape) => intl.formatMessage({ defaultMessage: 'Free' });

/** What an option costs the viewer; nothing when it takes credits only, and the viewer can't have any. */
export const displayProductOptionPriceLabel = ({
  option,
  ...labelled
}: ViewerOptionPriceLabelOptions & { option: ProductOption }) =>
  getProductPricesValue({ ...labelled, productOptions: [option] });

/** The lowest prices of a product's options, which need not be those of one of them. */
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

/** What administrators ask for an option, before anybody's discount. */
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
