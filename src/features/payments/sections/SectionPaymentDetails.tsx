import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPaymentMethod, type PaymentLabelOptions } from '../rules/getPaymentMethod';

interface SectionPaymentDetailsProps extends PaymentLabelOptions {
  /** Says what happens if the user doesn't pay. */
  textPending?: string;
  footer?: string;
}

/** Payment method and price of a booking, ticket or order. */
export function SectionPaymentDetails({ textPending, footer, ...payment }: SectionPaymentDetailsProps) {
  const intl = useIntl();
  const price = getPaymentPrice({ ...payment, intl });
  const status = payment.transaction?.money?.status;

  const getNote = () => {
    if (status === 'PENDING') return textPending;
    // Don't show a deadline for the payment here, because users might pay twice.
    if (status === 'PROCESSING') return intl.formatMessage({ defaultMessage: 'Payment is processing...' });
    return undefined;
  };

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })} footer={footer ?? getNote()}>
      <ListItemLabelValue
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Method' })}
        value={getPaymentMethod({ ...payment, intl })}
      />
      {price && <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Price' })} value={price} />}
    </SectionGroup>
  );
}
