import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Order } from '@/data/records/order';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { ApplicationOrOrderDetails } from '@/features/catalogs/sections/ApplicationOrOrderDetails';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import { ModalRecord } from '@/ui/modals/ModalRecord';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchOrderGet } from '../api/orders';

function ModalOrganizationProductOrder({ route }: ModalProps<{ order?: Order; orderId?: string }>) {
  useTrackAmplitudePageOpenEvent('Order Details Opened');
  const intl = useIntl();
  return (
    <ModalRecord
      title={intl.formatMessage({ defaultMessage: 'Order Details' })}
      recordId={route.params.orderId}
      fetchRecord={(orderId) => fetchOrderGet({ orderId })}
      stored={route.params.order}
    >
      {(order) => (
        <ApplicationOrOrderDetails
          record={order}
          header={order.service?.title ?? ''}
          rows={
            <>
              {order.serviceOption && (
                <ListItemLabelValue
                  label={intl.formatMessage({
                    id: 'suite-modal-organization-transaction-service-option-title',
                    defaultMessage: 'Option',
                  })}
                  value={order.serviceOption.title}
                />
              )}
              <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Quantity' })} value={order.quantity} />
            </>
          }
          personHeader={intl.formatMessage({ defaultMessage: 'Buyer' })}
        >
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
        </ApplicationOrOrderDetails>
      )}
    </ModalRecord>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationProductOrder);
