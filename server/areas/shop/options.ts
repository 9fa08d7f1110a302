import type { Product, ProductOption } from '@/data/records/product';
import { isOptionFree } from '@/features/shop/rules/optionPrices';
import { findOrganization, type RequestContext } from '../../access';
import type { Data } from '../../data/data';
import {
  isBoolean,
  isNonNegativeNumber,
  isSingleLineText,
  isText,
  nullable,
  parseFields,
  type Validators,
} from '../../fields';
import { getDiscountedPrice, type Offer } from '../../money/quotes';
import { parseString } from '../../records';
import { createId } from '../../secrets';

/* Options of a product, each with its own price. They are saved and deleted with the product. */

const validators: Validators<ProductOption> = {
  title: isSingleLineText,
  description: isText,
  isAvailable: isBoolean,
  isMoneyEnabled: isBoolean,
  priceMoney: nullable(isNonNegativeNumber),
  isCreditsEnabled: isBoolean,
  priceCredits: nullable(isNonNegativeNumber),
  customTaxEnabled: isBoolean,
  customTaxRate: nullable(isNonNegativeNumber),
};

/**
 * Parses the options of a product. New options keep the UUID created by the app, unless it is invalid or already in
 * use.
 */
export function parseOptions(data: Data, sent: unknown, stored: ProductOption[] = []): ProductOption[] {
  if (!Array.isArray(sent)) return stored;
  const isFree = (id: unknown): id is string =>
    /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(parseString(id)) &&
    !data.products.some(({ options }) => options.some((option) => option.id === id));
  return sent.map((sentOption: ProductOption) => {
    const option = parseFields(sentOption, validators);
    const known = stored.find(({ id }) => id === sentOption?.id);
    const id = known || isFree(sentOption?.id) ? sentOption.id : createId();
    return { title: '', ...option, id, createDate: known?.createDate ?? new Date().toISOString() };
  });
}

/** Adds the prices after the user's discount. */
export const withDiscountedPrices = (data: Data, product: Product, userRef: string | undefined): Product => ({
  ...product,
  options: product.options.map((option) => {
    const price = { credits: option.priceCredits, money: option.priceMoney };
    const { credits, money } = getDiscountedPrice(data, product.organizationRef, userRef, 'Service', price);
    return { ...option, creditsPriceDiscounted: credits, moneyPriceDiscounted: money };
  }),
});

/** Offer for a number of units of an option. */
export function getOptionOffer(context: RequestContext, product: Product, option: ProductOption, units: number): Offer {
  const organization = findOrganization(context, product.organizationRef);
  const userRef = context.viewer?.userRef ?? '';
  const { options } = withDiscountedPrices(context.data, { ...product, options: [option] }, userRef);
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
