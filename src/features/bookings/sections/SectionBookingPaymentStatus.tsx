import { defineMessages, useIntl } from 'react-intl';
import type { PaymentLabelOptions } from '@/features/payments/rules/getPaymentMethod';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const pendingTexts = defineMessages({
  booking: {
    id: 'suite-page-organization-desks-desk-booking-details-payment-status-pending',
    defaultMessage: 'The booking is pending and will be deleted within 15 minutes if the payment is not completed.',
  },
  ticket: {
    defaultMessage: 'The ticket is pending and will be deleted within 15 minutes if the payment is not completed.',
  },
});

interface SectionBookingPaymentStatusProps {
  kind?: keyof typeof pendingTexts;
  booking: PaymentLabelOptions;
  /** Opens the payment page of the gateway. Undefined if the booking is paid. */
  onPaymentComplete?: () => void;
}

/** Shows how a booking or ticket was paid, or a button to complete its payment. */
export function SectionBookingPaymentStatus({
  kind = 'booking',
  booking,
  onPaymentComplete,
}: SectionBookingPaymentStatusProps) {
  const { billItem, paymentType, transaction } = booking;
  const intl = useIntl();
  return (
    <>
      <SectionPaymentDetails
        billItem={billItem}
        paymentType={paymentType}
        transaction={transaction}
        textPending={intl.formatMessage(pendingTexts[kind])}
      />
      {onPaymentComplete && (
        <SectionGroup>
          <ButtonsRowColumn>
            <ButtonFullListItem
              label={intl.formatMessage({ defaultMessage: 'Complete Payment' })}
              onTap={onPaymentComplete}
            />
          </ButtonsRowColumn>
        </SectionGroup>
      )}
    </>
  );
}
