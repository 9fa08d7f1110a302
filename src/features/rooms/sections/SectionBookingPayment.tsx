import { useIntl } from 'react-intl';
import { paymentTypeIsCredits } from '@/data/helpers/paymentTypes';
import { CREDITS_EMOJI } from '@/data/helpers/prices';
import { useNow } from '@/data/hooks/useClock';
import type { Room } from '@/data/records/room';
import { getTypedPriceName } from '@/features/bookings/rules/typedPrices';
import { BookingPriceInput } from '@/features/bookings/sections/BookingPriceInput';
import type { BookingPrice } from '@/features/bookings/sections/useBookingPrice';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getCreditsShareNotice, getSectionPaymentMethodTextError } from '../rules/bookingCredits';
import { getBookingRefundNotice } from '../rules/refundPolicy';
import { getRoomBookingPriceSentence } from '../rules/roomPrices';

interface SectionBookingPaymentProps {
  quote: Quote;
  price: BookingPrice;
  room: Room;
  /** When the booking starts, in milliseconds. */
  startDate: number;
  isAdmin: boolean;
  /** The viewer books for themselves. */
  isBookerViewer: boolean;
  isDisabled: boolean;
}

/** How a booking can be paid, what it costs, and what a cancellation gives back. */
export function SectionBookingPayment({
  quote,
  price,
  room,
  startDate,
  isAdmin,
  isBookerViewer,
  isDisabled,
}: SectionBookingPaymentProps) {
  const intl = useIntl();
  const now = useNow();
  const { organizationRef: organizationId } = room;
  const { paymentMethod, price: quoted } = quote;
  const section = {
    quote,
    organizationId,
    textEmpty: intl.formatMessage({ defaultMessage: 'There is no payment method to make a reservation.' }),
  };
  if (!paymentMethod || !quoted) return <SectionQuote {...section} />;

  const isCredits = paymentTypeIsCredits(paymentMethod.type);
  const creditsError = getSectionPaymentMethodTextError({
    intl,
    isBookerViewer,
    isPriceValid: price.isValid,
    paymentMethod,
    priceCredits: price.priceCredits,
  });
  const refundNotice = getBookingRefundNotice({
    intl,
    now,
    organizationId,
    paymentMethod,
    refundThreshold: room.bookingRefundThreshold,
    startDate,
  });

  return (
    <>
      <SectionQuote
        {...section}
        textPrice={getRoomBookingPriceSentence({
          intl,
          creditsEnabled: quoted.creditsUnitAmount !== undefined,
          roomIsMoneyEnabled: quoted.moneyUnitAmount !== undefined,
          priceCredits: quoted.creditsUnitAmount,
          priceMoney: quoted.moneyUnitAmount,
          currencyCode: quoted.currencyCode,
          minimumTime: room.minimumTime,
          taxEnabled: quoted.taxRate !== undefined,
          taxIsInclusive: quoted.taxIsInclusive,
          taxRate: quoted.taxRate,
        })}
        footer={isAdmin ? undefined : getCreditsShareNotice({ intl, organizationId, paymentMethod })}
        footerError={isAdmin ? undefined : creditsError}
      />
      {isAdmin && getTypedPriceName(paymentMethod.type) && (
        <BookingPriceInput
          {...price.field}
          currency={isCredits ? CREDITS_EMOJI : (paymentMethod.currencyCode ?? quoted.currencyCode)}
          isValid={price.field.isValid && !creditsError}
          textError={creditsError}
          isDisabled={isDisabled || (isCredits && paymentMethod.organizationRef !== organizationId)}
        />
      )}
      {refundNotice && <SectionGroup footer={refundNotice} />}
    </>
  );
}
