import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import type { Payable } from '@/features/payments/checkout/usePayment';
import type { Purchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { isPriceCovered } from '@/features/payments/rules/credits';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import { getBookingButtonLabel } from '../rules/bookingButtonLabel';
import type { BookingPrice } from './useBookingPrice';

interface ButtonBookProps<Item extends Payable> {
  quote: Quote;
  price: BookingPrice;
  purchase: Purchase<Item>;
}

/** Books, in the chosen way to pay, once that covers the price. */
export function ButtonBook<Item extends Payable>({ quote, price, purchase }: ButtonBookProps<Item>) {
  const intl = useIntl();
  const { organization } = usePlace();
  const { paymentMethod } = quote;
  const isCovered = paymentMethod && isPriceCovered(paymentMethod, price.cost, organization.id);
  return (
    <ButtonBigWrapperWithPadding8>
      <ButtonBigPrimary
        label={getBookingButtonLabel({ cost: price.cost, intl, organization, paymentMethod })}
        isLoading={purchase.isPaying}
        isDisabled={!isCovered || !price.isValid || purchase.isPaying}
        onTap={() => paymentMethod && price.check() && purchase.pay(paymentMethod)}
      />
    </ButtonBigWrapperWithPadding8>
  );
}
