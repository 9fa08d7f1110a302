import type { IntlShape } from 'react-intl';
import { isPriceNon0Valid } from '@/data/forms/validation';
import { getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';

/** Form values for the price of an item that is sold for credits, money or both. */
export interface PriceValues {
  isCreditsEnabled: boolean;
  priceCredits: string;
  isMoneyEnabled: boolean;
  priceMoney: string;
}

/** Which prices are turned on. */
export interface PriceSwitches {
  isCreditsEnabled?: boolean;
  isMoneyEnabled?: boolean;
  /** Only for desks. */
  isDayPassesEnabled?: boolean;
  /** False if the item can't be bought, such as an assigned office or an event without tickets. */
  isForSale?: boolean;
}

interface StoredPrices extends PriceSwitches {
  priceCredits?: number;
  priceMoney?: number;
}

/** Returns the initial values of the price fields: those of the record, or the defaults for a new one. */
export const getPriceValues = (
  record: StoredPrices | undefined,
  { creditsEnabled = false }: { creditsEnabled?: boolean },
): PriceValues =>
  record
    ? {
        isCreditsEnabled: Boolean(record.isCreditsEnabled),
        priceCredits: getNumberInputText(record.priceCredits),
        isMoneyEnabled: Boolean(record.isMoneyEnabled),
        priceMoney: getNumberInputText(record.priceMoney),
      }
    : { isCreditsEnabled: creditsEnabled, priceCredits: '1', isMoneyEnabled: true, priceMoney: '10' };

/**
 * Returns the checks of the price fields. Hidden fields are always valid: those whose switch is off, and credits if the
 * location doesn't use them.
 */
export const getPriceValidators = ({ creditsEnabled = false }: { creditsEnabled?: boolean }) => ({
  priceMoney: (price: string, { isMoneyEnabled }: PriceValues) => !isMoneyEnabled || isPriceNon0Valid(price),
  priceCredits: (price: string, { isCreditsEnabled }: PriceValues) =>
    !creditsEnabled || !isCreditsEnabled || isPriceNon0Valid(price),
});

/**
 * Returns the prices to save. If a price is turned off, a new record gets 0, and an existing one keeps its last valid
 * price.
 */
export function getPricesToSave(values: PriceValues, stored?: StoredPrices) {
  const { isCreditsEnabled, isMoneyEnabled } = values;
  const read = (name: 'priceCredits' | 'priceMoney', isEnabled: boolean) => {
    if (!isEnabled && !stored) return 0;
    return isPriceNon0Valid(values[name]) ? parseNumberFromString(values[name]) : stored?.[name];
  };
  return {
    isCreditsEnabled,
    priceCredits: read('priceCredits', isCreditsEnabled),
    isMoneyEnabled,
    priceMoney: read('priceMoney', isMoneyEnabled),
  };
}

/** Whether the item is for sale and free. */
export const isFree = ({ isCreditsEnabled, isDayPassesEnabled, isForSale = true, isMoneyEnabled }: PriceSwitches) =>
  isForSale && !isMoneyEnabled && !isCreditsEnabled && !isDayPassesEnabled;

/**
 * Returns a warning if no gateway accepts money for an item. Administrators often book for free, so they wouldn't
 * notice.
 */
export const getGatewayWarning = (intl: IntlShape, isPayableOnline: boolean): string | undefined =>
  isPayableOnline
    ? undefined
    : intl.formatMessage({
        defaultMessage: "No payment gateway is enabled for this, so users can't pay this price online.",
      });

/** Returns the label of a price field. Example: "Price, €". */
export const getPriceLabel = (intl: IntlShape, currencyCode: string): string =>
  intl.formatMessage(
    { defaultMessage: 'Price, {currencySymbol}' },
    { currencySymbol: getCurrencySymbolByCurrencyCode({ currencyCode, intl }) },
  );
