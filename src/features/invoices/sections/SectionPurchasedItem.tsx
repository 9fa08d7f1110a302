import { useIntl } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionBookedResource } from './SectionBookedResource';
import { SectionPeriod } from './SectionPeriod';

interface SectionPurchasedItemProps {
  /** An invoice line or a transaction. */
  item: Partial<BillItem>;
  /** Time zone of the invoice. */
  timezoneId?: string;
}

interface BookingWithPermission {
  id: string;
  organizationRef: string;
  paymentType: string;
}

/** The server only returns the payment type to users who can open the booking and cancel it. */
const canOpenBooking = <Record extends Partial<BookingWithPermission>>(
  record: Record,
): record is Record & BookingWithPermission => Boolean(record.id && record.organizationRef && record.paymentType);

/** Details of the purchased item, such as a booking. Hidden if the item is missing. */
export function SectionPurchasedItem({ item, timezoneId }: SectionPurchasedItemProps) {
  const { custom, deskBooking, eventUser, order, plan, planAddon, roomBooking, currencyCode } = item;
  const intl = useIntl();
  const navigation = useNavigation();
  const bookingHeader = intl.formatMessage({
    id: 'suite-modal-organization-bill-item-booking-details-title',
    defaultMessage: 'Booking Details',
  });

  if (custom)
    return (
      <SectionGroup>
        <ListItemLabelValue
          label={intl.formatMessage({ id: 'invoice-item-title', defaultMessage: 'Name' })}
          value={custom.title}
        />
        <ListItemLabelValue
          label={intl.formatMessage({ defaultMessage: 'Unit Price' })}
          value={intl.formatNumber(custom.unitAmount, { style: 'currency', currency: currencyCode })}
        />
        <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Quantity' })} value={custom.quantity} />
      </SectionGroup>
    );

  if (deskBooking)
    return (
      <SectionBookedResource
        header={bookingHeader}
        label={intl.formatMessage({ defaultMessage: 'Desk' })}
        resource={deskBooking.desk}
        period={deskBooking}
        kind="booking"
        record={deskBooking}
        href={
          canOpenBooking(deskBooking)
            ? getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
                organizationId: deskBooking.organizationRef,
                deskBookingId: deskBooking.id,
              })
            : undefined
        }
      />
    );

  if (eventUser)
    return (
      <SectionBookedResource
        header={intl.formatMessage({ defaultMessage: 'Ticket Details' })}
        label={intl.formatMessage({ defaultMessage: 'Event' })}
        resource={eventUser.event}
        period={eventUser.event}
        kind="ticket"
        record={eventUser}
        onTap={
          canOpenBooking(eventUser)
            ? () => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: eventUser.id })
            : undefined
        }
      />
    );

  if (order)
    return (
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Product Details' })}
        footer={order.deleteDate && <CancelNotice kind="order" record={order} />}
      >
        <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Title' })} value={order.product?.title} />
        {order.productOption && (
          <ListItemLabelValue
            label={intl.formatMessage({
              id: 'suite-modal-organization-transaction-service-option-title',
              defaultMessage: 'Option',
            })}
            value={order.productOption.title}
          />
        )}
        <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Quantity' })} value={order.quantity} />
      </SectionGroup>
    );

  if (plan)
    return (
      <SectionPeriod
        {...plan}
        timezoneId={timezoneId}
        header={intl.formatMessage({ defaultMessage: 'Plan Details' })}
        name={
          plan.title
            ? { label: intl.formatMessage({ id: 'plan-name', defaultMessage: 'Name' }), value: plan.title }
            : undefined
        }
      />
    );

  if (planAddon)
    return (
      <SectionPeriod
        {...planAddon}
        timezoneId={timezoneId}
        header={intl.formatMessage({ defaultMessage: 'Add-on Details' })}
        name={{ label: intl.formatMessage({ id: 'addon-name', defaultMessage: 'Name' }), value: planAddon.title }}
      />
    );

  if (roomBooking)
    return (
      <SectionBookedResource
        header={bookingHeader}
        label={intl.formatMessage({ defaultMessage: 'Room' })}
        resource={roomBooking.room}
        period={roomBooking}
        kind="booking"
        record={roomBooking}
        href={
          canOpenBooking(roomBooking)
            ? getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
                organizationId: roomBooking.organizationRef,
                bookingId: roomBooking.id,
              })
            : undefined
        }
      />
    );

  return null;
}
