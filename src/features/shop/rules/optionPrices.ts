import type { IntlShape } from 'react-intl';
import { formatCredits } from '@/data/helpers/prices';
import { join } from '@/data/helpers/texts';
import type { Organization } from '@/data/records/organization';
import type { ProductOption } from '@/data/records/product';

/** What one item costs. An absent price is not taken. */
interface Prices {
  credits?: number;
  money?: number;
}

type Place = Pick<Organization, 'creditsEnabled' | 'currencyCode'>;

interface Labelled {
  intl: IntlShape;
  organization: Place;
}

interface LabelledForViewer extends Labelled {
  /** Credits belong to members. */
  userHasMembershipInNetwork: boolean;
}

/** What the viewer pays for an option in one of the ways that the location takes. */
function getPrices(option: ProductOption, { creditsEnabled }: Pick<Place, 'creditsEnabled'>): Prices {
  const { creditsPriceDiscounted, isCreditsEnabled, isMoneyEnabled, moneyPriceDiscounted } = option;
  return {
    credits: creditsEnabled && isCreditsEnabled ? creditsPriceDiscounted : undefined,
    money: isMoneyEnabled ? moneyPriceDiscounted : undefined,
  };
}

/** Nobody pays for what is free in one of the ways, or can be paid in none. */
const isFree = ({ credits, money }: Prices) =>
  credits === 0 || money === 0 || (credits === undefined && money === undefined);

export const isOptionFree = (option: ProductOption, place: Pick<Place, 'creditsEnabled'>) =>
  isFree(getPrices(option, place));

/** "3 ☆ • €12.50" */
const formatPrices = ({ intl, organization }: Labelled, { credits, money }: Prices) =>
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
}: LabelledForViewer & { option: ProductOption }) => getProductPricesValue({ ...labelled, productOptions: [option] });

/** The lowest prices of a product's options, which need not be those of one of them. */
export function getProductPricesValue({
  productOptions,
  userHasMembershipInNetwork,
  ...labelled
}: LabelledForViewer & { productOptions: ProductOption[] }): string | undefined {
  const prices = productOptions.map((option) => getPrices(option, labelled.organization));
  if (prices.length === 0 || prices.some(isFree)) return getFreeLabel(labelled.intl);
  const getLowest = (name: keyof Prices) => {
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
export function displayProductOptionPriceFullLabel({ option, ...labelled }: Labelled & { option: ProductOption }) {
  const { isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = option;
  const label = formatPrices(labelled, {
    credits: labelled.organization.creditsEnabled && isCreditsEnabled ? priceCredits : undefined,
    money: isMoneyEnabled ? priceMoney : undefined,
  });
  return label || getFreeLabel(labelled.intl);
}
