import type { Product, ProductOption } from '@/data/records/product';
import { isOptionFree } from '@/features/shop/rules/optionPrices';
import { findOrganization, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import {
  type Checks,
  isBoolean,
  isNonNegativeNumber,
  isSingleLineText,
  isText,
  orEmpty,
  parseFields,
} from '../../fields';
import { getDiscountedPrice, type Offer } from '../../money/quotes';
import { parseString } from '../../records';
import { createId } from '../../secrets';

/*
 * The priced options that a product is sold by. They come and go with their product.
 */

const checks: Checks<ProductOption> = {
  title: isSingleLineText,
  description: isText,
  isAvailable: isBoolean,
  isMoneyEnabled: isBoolean,
  priceMoney: orEmpty(isNonNegativeNumber),
  isCreditsEnabled: isBoolean,
  priceCredits: orEmpty(isNonNegativeNumber),
  customTaxEnabled: isBoolean,
  customTaxRate: orEmpty(isNonNegativeNumber),
};

/** New options keep the id that the device has given them, unless it is no such id, or that of another product's option. */
export function parseOptions(data: Data, sent: unknown, stored: ProductOption[] = []): ProductOption[] {
  if (!Array.isArray(sent)) return stored;
  const isFree = (id: unknown): id is string =>
    /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(parseString(id)) &&
    !data.products.some(({ options }) => options.some((option) => option.id === id));
  return sent.map((sentOption: ProductOption) => {
    const option = parseFields(sentOption, checks);
    const known = stored.find(({ id }) => id === sentOption?.id);
    const id = known || isFree(sentOption?.id) ? sentOption.id : createId();
    return { title: '', ...option, id, createDate: known?.createDate ?? new Date().toISOString() };
  });
}

/** A product at the prices that somebody pays. */
export const withPricesForUser = (data: Data, product: Product, userRef: string | undefined): Product => ({
  ...product,
  options: product.options.map((option) => {
    const price = { credits: option.priceCredits, money: option.priceMoney };
    const { credits, money } = getDiscountedPrice(data, product.organizationRef, userRef, 'Service', price);
    return { ...option, creditsPriceDiscounted: credits, moneyPriceDiscounted: money };
  }),
});

/** So many of one option, for somebody to buy. */
export function getOptionOffer(asking: RequestContext, product: Product, option: ProductOption, units: number): Offer {
  const organization = findOrganization(asking, product.organizationRef);
  const userRef = asking.viewer?.userRef ?? '';
  const { options } = withPricesForUser(asking.data, { ...product, options: [option] }, userRef);
  const { customTaxEnabled, customTaxRate = 0, isCreditsEnabled, isMoneyEnabled, priceCredits, priceMoney } = option;
  return {
    organization: customTaxEnabled ? { ...organization, taxRate: customTaxRate } : organization,
    userRef,
    goods: 'Service',
    price: options.some((priced) => isOptionFree(priced, organization))
      ? {}
      : {
          credits: isCreditsEnabled ? priceCredits : undefined,
          money: isMoneyEnabled ? priceMoney : undefined,
        },
    units,
  };
}
