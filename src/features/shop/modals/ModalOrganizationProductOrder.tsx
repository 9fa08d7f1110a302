import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Order } from '@/data/records/order';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { ModalApplicationOrOrder } from '@/features/catalogs/frames/ModalApplicationOrOrder';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchOrderGet } from '../api/orders';

interface OrderParameters {
  organizationId: string;
  order?: Order;
  orderId?: string;
}

function ModalOrganizationProductOrder({ route }: ModalProps<OrderParameters>) {
  useTrackAmplitudePageOpenEvent('Order Details Opened');
  const intl = useIntl();
  return (
    <ModalApplicationOrOrder
      title={intl.formatMessage({ defaultMessage: 'Order Details' })}
      record={route.params.order}
      recordId={route.params.orderId}
      fetchRecord={(orderId) => fetchOrderGet({ orderId })}
      getHeader={({ service }) => service?.title ?? ''}
      renderRows={({ quantity, serviceOption }) => (
        <>
          {serviceOption && (
            <ListItemLabelValue
              label={intl.formatMessage({
                id: 'suite-modal-organization-transaction-service-option-title',
                defaultMessage: 'Option',
              })}
              value={serviceOption.title}
            />
          )}
          <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Quantity' })} value={quantity} />
        </>
      )}
      personHeader={intl.formatMessage({ defaultMessage: 'Buyer' })}
      renderMore={(order) => (
        <>
          <SectionPaymentDetails
            billItem={order.billItem}
            paymentType={order.paymentType}
            transaction={order.transaction}
            textPending={intl.formatMessage({
              defaultMessage:
                'The order is pending and will be deleted within 15 minutes if the payment is not completed.',
            })}
          />
          {order.deleteDate && <SectionGroup footer={<CancelNotice kind="order" record={order} />} />}
        </>
      )}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationProductOrder);
