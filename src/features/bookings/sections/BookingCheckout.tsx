import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { PurchaseBody } from '@/features/payments/checkout/PurchaseBody';
import type { Payable } from '@/features/payments/checkout/usePayment';
import type { Purchase } from '@/features/payments/checkout/usePurchase';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { ButtonAddToCalendar } from './ButtonAddToCalendar';
import { ButtonPayBooking } from './ButtonPayBooking';
import { SectionBookingPayment } from './SectionBookingPayment';

interface BookingCheckoutProps<Booking extends Payable>
  extends Omit<ComponentProps<typeof SectionBookingPayment>, 'isDisabled'> {
  title: string;
  purchase: Purchase<Booking>;
  successText: string;
  /** Calendar event that buyers can add to their own calendar after booking. */
  calendar: ComponentProps<typeof ButtonAddToCalendar> | undefined;
  /** Form fields of the booking. */
  children: ReactNode;
}

/** Dialog for booking and paying for a room or desk. */
export function BookingCheckout<Booking extends Payable>({
  title,
  purchase,
  successText,
  calendar,
  children,
  ...payment
}: BookingCheckoutProps<Booking>) {
  const intl = useIntl();
  const close = useCloseScreen();
  return (
    <>
      <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PurchaseBody
        purchase={purchase}
        successText={successText}
        successButtons={calendar && <ButtonAddToCalendar {...calendar} />}
        failureTitle={intl.formatMessage({
          id: 'suite-modal-organization-bookings-booking-create-payment-failure-title',
          defaultMessage: 'Booking Failed',
        })}
        button={<ButtonPayBooking quote={payment.quote} price={payment.price} purchase={purchase} />}
      >
        {children}
        <SectionBookingPayment {...payment} isDisabled={purchase.isPaying} />
      </PurchaseBody>
    </>
  );
}
