import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { getRefundNotice } from '@/features/bookings/rules/refundNotice';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { SectionQuote } from '@/features/payments/checkout/SectionQuote';
import { useCanOpenMemberArea } from '@/features/payments/checkout/useCanOpenMemberArea';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { getCreditsError } from '@/features/payments/rules/credits';
import { getPriceSentence } from '@/features/payments/rules/priceSentence';

interface SectionPaymentProps {
  event: Event;
  quote: Quote;
  credits: number | undefined;
}

/** Payment method, price and refund notice of a ticket. */
export function SectionPayment({ event: { refundThreshold, startDate }, quote, credits }: SectionPaymentProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const isTooLate = useClock((now) => isRefundThresholdPassed(refundThreshold, startDate, now));
  const { paymentMethod, price } = quote;
  const isPurchaseOpen = useCanOpenMemberArea(paymentMethod?.organizationRef);
  return (
    <SectionQuote
      quote={quote}
      organizationId={organization.id}
      textPrice={price && getPriceSentence({ intl, price })}
      textEmpty={intl.formatMessage({ defaultMessage: 'There is no payment method to join this event.' })}
      footer={paymentMethod && getRefundNotice({ intl, isTooLate, kind: 'ticket', paymentMethod, refundThreshold })}
      footerError={paymentMethod && getCreditsError({ credits, intl, isPurchaseOpen, paymentMethod, purpose: 'event' })}
    />
  );
}
