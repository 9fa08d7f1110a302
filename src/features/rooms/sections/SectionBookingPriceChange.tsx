import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import type { RoomBooking } from '@/data/records/roomBooking';
import { BookingPriceInput } from '@/features/bookings/sections/BookingPriceInput';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import { type EditablePriceField, getPriceInputTextHelper, type PriceEstimate } from '../rules/bookingEditPrice';

interface SectionBookingPriceChangeProps {
  booking: RoomBooking;
  estimate: PriceEstimate;
  /** Price that an admin can edit. */
  price?: EditablePriceField;
  field: Omit<ComponentProps<typeof BookingPriceInput>, 'currency'>;
  /** Price difference that the booker pays or gets back. */
  textPrice?: string;
}

/** Price of an edited booking. Admins can change it, bookers see the difference. */
export function SectionBookingPriceChange({
  booking,
  estimate,
  price,
  field,
  textPrice,
}: SectionBookingPriceChangeProps) {
  const intl = useIntl();
  if (price)
    return (
      <BookingPriceInput
        {...field}
        header={intl.formatMessage({ defaultMessage: 'Payment' })}
        currency={price.currency}
        isRequired
        textHelper={getPriceInputTextHelper({ estimate, intl, price })}
      />
    );
  return (
    <SectionPaymentDetails
      billItem={booking.billItem}
      paymentType={booking.paymentType}
      transaction={booking.transaction}
      footer={textPrice}
    />
  );
}
