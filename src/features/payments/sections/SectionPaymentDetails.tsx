import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/helpers/prices';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPaymentMethod, type Payment } from '../rules/getPaymentMethod';

interface SectionPaymentDetailsProps extends Payment {
  footer?: string;
}

/** How a booking, ticket or order was paid, and what it cost. */
export function SectionPaymentDetails({ footer, ...payment }: SectionPaymentDetailsProps) {
  const intl = useIntl();
  const price = getPaymentPrice({ ...payment, intl });

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })} footer={footer}>
      <ListItemLabelValue
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Method' })}
        value={getPaymentMethod({ ...payment, intl })}
      />
      {price && <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Price' })} value={price} />}
    </SectionGroup>
  );
}
