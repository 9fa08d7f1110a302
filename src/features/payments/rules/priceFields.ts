import type { IntlShape } from 'react-intl';
import { isPriceNon0Valid } from '@/data/forms/validation';
import { getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import { parseNumberFromString } from '@/data/texts/numbers';

/** The prices of something that is sold for credits, for money or for both, as a form holds them. */
export interface PriceValues {
  isCreditsEnabled: boolean;
  priceCredits: string;
  isMoneyEnabled: boolean;
  priceMoney: string;
}

/** Which prices count. */
export interface PriceSwitches {
  isCreditsEnabled?: boolean;
  isMoneyEnabled?: boolean;
  /** Of desks alone. */
  isDayPassesEnabled?: boolean;
  /** Nobody gets for free what nobody can get: an office that is let, or an event without tickets. */
  isForSale?: boolean;
}

interface StoredPrices extends PriceSwitches {
  priceCredits?: number;
  priceMoney?: number;
}

/** A number as its field shows it; nothing for none. */
export const getNumberText = (number: number | null | undefined) => (typeof number === 'number' ? String(number) : '');

/** What the fields start with: the record's prices, or those that are proposed for a new one. */
export const getPriceValues = (
  record: StoredPrices | undefined,
  { creditsEnabled = false }: { creditsEnabled?: boolean },
): PriceValues =>
  record
    ? {
        isCreditsEnabled: Boolean(record.isCreditsEnabled),
        priceCredits: getNumberText(record.priceCredits),
        isMoneyEnabled: Boolean(record.isMoneyEnabled),
        priceMoney: getNumberText(record.priceMoney),
      }
    : { isCreditsEnabled: creditsEnabled, priceCredits: '1', isMoneyEnabled: true, priceMoney: '10' };

/** A price counts only while its switch is on, and credits only where the location has them: what isn't shown isn't judged. */
export const getPriceChecks = ({ creditsEnabled = false }: { creditsEnabled?: boolean }) => ({
  priceMoney: (price: string, { isMoneyEnabled }: PriceValues) => !isMoneyEnabled || isPriceNon0Valid(price),
  priceCredits: (price: string, { isCreditsEnabled }: PriceValues) =>
    !creditsEnabled || !isCreditsEnabled || isPriceNon0Valid(price),
});

/** What is saved. A new record gets no price where nothing is asked for; a stored one keeps its last that was right. */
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

/** Whether nothing is asked for, in one way or another. */
export const isFree = ({ isCreditsEnabled, isDayPassesEnabled, isForSale = true, isMoneyEnabled }: PriceSwitches) =>
  isForSale && !isMoneyEnabled && !isCreditsEnabled && !isDayPassesEnabled;

/** Warns whoever asks for money that no gateway takes: they often book for free, and never notice. */
export const getGatewayWarning = (intl: IntlShape, isPayableOnline: boolean): string | undefined =>
  isPayableOnline
    ? undefined
    : intl.formatMessage({
        defaultMessage: "No payment gateway is enabled for this, so users can't pay this price online.",
      });

/** "Price, €", for the field where a price is typed. */
export const getPriceLabel = (intl: IntlShape, currencyCode: string): string =>
  intl.formatMessage(
    { defaultMessage: 'Price, {currencySymbol}' },
    { currencySymbol: getCurrencySymbolByCurrencyCode({ currencyCode, intl }) },
  );
