import { useRef, useState } from 'react';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { getPriceRoundedToCurrencyFraction } from '@/data/helpers/prices';
import { isPriceNon0Valid, isPriceValid } from '@/data/helpers/validation';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { getTypedPriceName } from '../rules/bookingPayment';

interface Typed {
  quote: Quote['price'];
  priceCredits?: string;
  priceMoney?: string;
  isInvalid?: boolean;
}

/** The price of a booking: what the server quotes, until an administrator types another. */
export function useBookingPrice({ paymentMethod, price }: Quote, currencyCode: string) {
  const [typed, setTyped] = useState<Typed>();
  const input = useRef<{ focus: () => void }>(null);
  // A new quote takes the place of what was typed for the one before.
  const own = typed && typed.quote === price ? typed : undefined;
  const priceCredits = own?.priceCredits ?? String(price?.creditsAmount ?? '');
  const priceMoney = own?.priceMoney ?? String(price?.moneyAmount ?? '');

  const name = getTypedPriceName(paymentMethod?.type);
  const text = name === 'priceCredits' ? priceCredits : priceMoney;
  const isTextValid = !name || (name === 'priceCredits' ? isPriceNon0Valid(text) : isPriceValid(text));

  return {
    priceCredits,
    priceMoney,
    isValid: !own?.isInvalid,
    /** Looks at the price before it is sent; a wrong one takes the focus. */
    check: () => {
      if (isTextValid) return true;
      setTyped({ ...own, quote: price, isInvalid: true });
      input.current?.focus();
      return false;
    },
    /** For the field in which an administrator types the price. */
    field: {
      ref: input,
      value: text,
      isValid: !own?.isInvalid,
      onChange: (value: string) => name && setTyped({ quote: price, [name]: value }),
      onBlur: () => {
        const number = parseNumberFromString(text);
        const isMoney = name === 'priceMoney' && number !== undefined;
        const value = isMoney ? String(getPriceRoundedToCurrencyFraction(number, currencyCode)) : text;
        if (name) setTyped({ quote: price, [name]: value, isInvalid: !isTextValid });
      },
    },
  };
}

export type BookingPrice = ReturnType<typeof useBookingPrice>;
