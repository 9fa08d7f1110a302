import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { ButtonPay } from '@/features/payments/checkout/ButtonPay';
import type { Payable } from '@/features/payments/checkout/usePayment';
import type { Purchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { isPriceCovered } from '@/features/payments/rules/credits';
import { getBookingButtonLabel } from '../rules/bookingButtonLabel';
import type { BookingPrice } from './useBookingPrice';

interface ButtonPayBookingProps<Item extends Payable> {
  quote: Quote;
  price: BookingPrice;
  purchase: Purchase<Item>;
}

/** Books with the selected payment method. Disabled if its balance doesn't cover the price. */
export function ButtonPayBooking<Item extends Payable>({ quote, price, purchase }: ButtonPayBookingProps<Item>) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { paymentMethod } = quote;
  const isCovered = paymentMethod && isPriceCovered(paymentMethod, price.cost, organization.id);
  return (
    <ButtonPay
      label={getBookingButtonLabel({
        cost: price.cost,
        currencyCode: organization.currencyCode,
        intl,
        paymentMethod,
      })}
      quote={quote}
      purchase={purchase}
      isDisabled={!isCovered || !price.isValid}
      check={price.check}
    />
  );
}
