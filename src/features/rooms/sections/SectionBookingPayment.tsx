import { useIntl } from 'react-intl';
import { getErrorMessage } from '@/data/helpers/errors';
import { paymentTypeIsCredits, paymentTypeIsSavable } from '@/data/helpers/paymentTypes';
import { CREDITS_EMOJI } from '@/data/helpers/prices';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Room } from '@/data/records/room';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { SectionPaymentMethods } from '@/features/payments/sections/SectionPaymentMethods';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getCreditsShareNotice, getSectionPaymentMethodTextError } from '../rules/bookingCredits';
import { getTypedPriceName } from '../rules/bookingPayment';
import { getBookingRefundNotice } from '../rules/refundPolicy';
import { getRoomBookingPriceSentence } from '../rules/roomPrices';
import { BookingPriceInput } from './BookingPriceInput';
import type { BookingPrice } from './useBookingPrice';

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
  const header = intl.formatMessage({ defaultMessage: 'Payment' });
  const { error, isLoading, paymentMethod, paymentMethods, price: quoted } = quote;

  if (isLoading) return <SectionGroup header={header} isLoading />;
  if (error) return <SectionGroup header={header} footer={getErrorMessage({ type: error.type }, intl)} />;
  if (!paymentMethod || !quoted)
    return (
      <SectionGroup
        header={header}
        footer={intl.formatMessage({ defaultMessage: 'There is no payment method to make a reservation.' })}
      />
    );
  if (paymentMethods.length === 1 && paymentMethod.type === PAYMENT_TYPE_FREE) return null;

  const { organizationRef: organizationId } = room;
  const creditsError = getSectionPaymentMethodTextError({
    intl,
    isBookerViewer,
    isPriceValid: price.isValid,
    paymentMethod,
    priceCredits: price.priceCredits,
  });
  const footer = [
    getRoomBookingPriceSentence({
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
    }),
    paymentTypeIsSavable(paymentMethod.type) &&
      intl.formatMessage(
        { defaultMessage: 'The payment method will be saved for quick payments. Manage it on the {payments} page.' },
        { payments: intl.formatMessage({ defaultMessage: 'Payments' }) },
      ),
    !isAdmin && getCreditsShareNotice({ intl, organizationId, paymentMethod }),
  ];
  const refundNotice = getBookingRefundNotice({
    intl,
    organizationId,
    paymentMethod,
    refundThreshold: room.bookingRefundThreshold,
    startDate,
  });
  const isCredits = paymentTypeIsCredits(paymentMethod.type);

  return (
    <>
      <SectionPaymentMethods
        organizationId={organizationId}
        paymentMethods={paymentMethods}
        paymentMethodSelected={paymentMethod}
        onPaymentMethodSelectedChange={quote.selectPaymentMethod}
        footer={footer.filter(Boolean).join('\n\n')}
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
