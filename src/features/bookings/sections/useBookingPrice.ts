import { useRef, useState } from 'react';
import { isDeepEqual } from '@/data/comparison/deepEqual';
import { isPriceNon0Valid, isPriceValid } from '@/data/forms/validation';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getPriceRoundedToCurrencyFraction } from '@/data/money/prices';
import { parseNumberFromString } from '@/data/texts/numbers';
import type { Quote } from '@/features/payments/checkout/useQuote';
import {
  type BookingCost,
  type BookingPriceFields,
  getGrossBookingPrice,
  getPriceFieldName,
} from '../rules/bookingCost';

interface EnteredPrice {
  name: keyof BookingPriceFields;
  text: string;
  purchase: Quote['purchase'];
  isInvalid: boolean;
}

/** Returns the price of a booking: the server's quote, until an admin enters another price for the same booking. */
export function useBookingPrice({ paymentMethod, price: quote, purchase }: Quote) {
  const { isAdmin, organization } = useOrganizationContext();
  const [entered, setEntered] = useState<EnteredPrice>();
  const input = useRef<{ focus: () => void }>(null);

  if (entered && !isDeepEqual(entered.purchase, purchase)) setEntered(undefined);

  const name = getPriceFieldName(paymentMethod?.type);
  // Ignore the entered price if its field is hidden: the selected payment method has another one, or the user is no
  // longer an admin.
  const own = isAdmin && entered?.name === name ? entered : undefined;
  const prices: BookingPriceFields = {
    priceCredits: String(quote?.creditsAmount ?? ''),
    priceMoney: String(quote?.moneyAmount ?? ''),
    ...(own && { [own.name]: own.text }),
  };
  const text = name ? prices[name] : '';
  const isTextValid = !name || (name === 'priceCredits' ? isPriceNon0Valid(text) : isPriceValid(text));
  const isValid = !own?.isInvalid;
  const money = parseNumberFromString(prices.priceMoney);
  const cost: BookingCost = {
    credits: parseNumberFromString(prices.priceCredits),
    dayPasses: quote?.dayPassesAmount,
    money,
    moneyGross: quote && getGrossBookingPrice(quote, money),
  };
  const enterPrice = (change: Pick<EnteredPrice, 'text' | 'isInvalid'>) =>
    name && setEntered({ ...change, name, purchase });

  return {
    cost,
    isValid,
    /** Validates the price before the request, and focuses the field if it is invalid. */
    check: () => {
      if (isTextValid) return true;
      enterPrice({ text, isInvalid: true });
      input.current?.focus();
      return false;
    },
    /** Props of the field in which admins enter the price. */
    field: {
      ref: input,
      value: text,
      isValid,
      onChange: (value: string) => enterPrice({ text: value, isInvalid: false }),
      onBlur: () => {
        // The quote isn't an entered price, even if an admin has focused the field.
        if (!own) return;
        const rounded =
          name === 'priceMoney' && cost.money !== undefined
            ? String(getPriceRoundedToCurrencyFraction(cost.money, organization.currencyCode))
            : text;
        enterPrice({ text: rounded, isInvalid: !isTextValid });
      },
    },
  };
}

export type BookingPrice = ReturnType<typeof useBookingPrice>;
