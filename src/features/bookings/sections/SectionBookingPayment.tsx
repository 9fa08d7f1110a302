import { useIntl } from 'react-intl';
import type { Instant } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { paymentTypeIsCredits } from '@/data/money/paymentTypes';
import { CREDITS_EMOJI } from '@/data/money/prices';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import { useCanOpenMemberArea } from '@/features/payments/checkout/useCanOpenMemberArea';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { getCreditsError, getSharedCreditsNotice } from '@/features/payments/rules/credits';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPriceFieldName } from '../rules/bookingCost';
import { getRefundNotice } from '../rules/refundNotice';
import { isRefundThresholdPassed } from '../rules/refunds';
import { BookingPriceInput } from './BookingPriceInput';
import type { BookingPrice } from './useBookingPrice';

interface SectionBookingPaymentProps {
  quote: Quote;
  price: BookingPrice;
  /** Price of the room or desk as a sentence, such as its hourly price. */
  textPrice?: string;
  refundThreshold: string | undefined;
  startDate: Instant;
  /** User for whom the booking is made. */
  userBookedById: string;
  isDisabled: boolean;
}

/** Payment method, price and refund notice of a new booking. Admins can change the price. */
export function SectionBookingPayment({
  quote,
  price,
  textPrice,
  refundThreshold,
  startDate,
  userBookedById,
  isDisabled,
}: SectionBookingPaymentProps) {
  const intl = useIntl();
  const isTooLate = useClock((now) => isRefundThresholdPassed(refundThreshold, startDate, now));
  const { organization, isAdmin, userRef } = useOrganizationContext();
  const organizationId = organization.id;
  const { paymentMethod } = quote;
  const isMemberAreaOpen = useCanOpenMemberArea(paymentMethod?.organizationRef);
  const section = {
    quote,
    organizationId,
    textEmpty: intl.formatMessage({
      id: 'suite-modal-organization-bookings-booking-create-no-payment-method',
      defaultMessage: 'There is no payment method to make a reservation.',
    }),
  };
  if (!paymentMethod || !quote.price) return <SectionQuote {...section} />;

  const isCredits = paymentTypeIsCredits(paymentMethod.type);
  const creditsError = getCreditsError({
    bookedAt: organizationId,
    credits: price.isValid ? price.cost.credits : undefined,
    intl,
    isPurchaseOpen: isMemberAreaOpen && userBookedById === userRef,
    paymentMethod,
    purpose: 'booking',
  });
  const refundNotice = getRefundNotice({
    intl,
    isTooLate,
    kind: 'booking',
    organizationId,
    paymentMethod,
    refundThreshold,
  });

  return (
    <>
      <SectionQuote
        {...section}
        textPrice={textPrice}
        footer={isAdmin ? undefined : getSharedCreditsNotice({ intl, organizationId, paymentMethod })}
        footerError={isAdmin ? undefined : creditsError}
      />
      {isAdmin && getPriceFieldName(paymentMethod.type) && (
        <BookingPriceInput
          {...price.field}
          currency={isCredits ? CREDITS_EMOJI : (paymentMethod.currencyCode ?? quote.price.currencyCode)}
          isValid={price.field.isValid && !creditsError}
          textError={creditsError}
          isDisabled={isDisabled || (isCredits && paymentMethod.organizationRef !== organizationId)}
        />
      )}
      {refundNotice && <SectionGroup footer={refundNotice} />}
    </>
  );
}
