import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { DateObject } from '@/data/dates/dates';
import { formatDay } from '@/data/dates/intervals';
import { getDateStartInTimezone } from '@/data/dates/timeZones';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { Desk } from '@/data/records/desk';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { displayResourceLocation, displaySeatsLabel } from '@/data/records/resources';
import { useAppDispatch } from '@/data/store/hooks';
import { BookingCheckout } from '@/features/bookings/sections/BookingCheckout';
import { BookingMemoInput } from '@/features/bookings/sections/BookingMemoInput';
import { SectionBookingSummary } from '@/features/bookings/sections/SectionBookingSummary';
import { SelectBooker } from '@/features/bookings/sections/SelectBooker';
import { useBookingPrice } from '@/features/bookings/sections/useBookingPrice';
import { useGoodsForSale } from '@/features/payments/checkout/useGoodsForSale';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { getPriceSentence } from '@/features/payments/rules/priceSentence';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchDeskGet } from '../api/fetchDeskGet';
import { fetchPaymentMethodsDeskBookings } from '../api/fetchPaymentMethodsDeskBookings';
import { isDeskOfficeFree } from '../rules/isDeskOfficeFree';
import { useDeskPurchase } from '../sections/useDeskPurchase';

interface NewDeskBookingParameters {
  dateObject: DateObject;
  desk: Desk;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  organizationId: string;
  seats: number;
}

/** Dialog for booking seats at a desk, on the day that was selected on its page. */
function ModalOrganizationDeskBookingCreate({ route }: ModalProps<NewDeskBookingParameters>) {
  const { dateObject, seats } = route.params;
  useTrackAmplitudePageOpenEvent('Desk Booking Create Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const now = useNow();
  const { goods, item: desk } = useGoodsForSale(
    route.params.desk,
    ({ title, type }) => ({ title, type }),
    async () => (await dispatch(fetchDeskGet({ deskId: route.params.desk.id }))).payload.desk,
  );
  const { isAdmin, organization, userRef = '' } = useOrganizationContext();
  const { timezoneId } = organization;
  const startDate = new Date(getDateStartInTimezone({ dateObject, timezoneId })).toISOString();

  const [booker, setBooker] = useState(userRef);
  const [memo, setMemo] = useState('');
  const quote = useQuote(fetchPaymentMethodsDeskBookings, { deskId: desk.id, seats, startDate, userId: booker });
  const price = useBookingPrice(quote);
  const purchase = useDeskPurchase({
    booking: { memo, seats, startDate, userRefCreator: userRef, userRefOwner: booker },
    cost: price.cost,
    desk,
    goods,
    quote,
  });
  const booked = purchase.item;

  return (
    <BookingCheckout
      title={
        isDeskOfficeFree(desk)
          ? intl.formatMessage({ defaultMessage: 'Office' })
          : intl.formatMessage({
              id: 'suite-modal-organizations-desks-booking-create-title',
              defaultMessage: 'New Desk Booking',
            })
      }
      purchase={purchase}
      successText={intl.formatMessage({
        id: 'suite-alerts-success-booking-create',
        defaultMessage: 'Booking is made successfully.',
      })}
      calendar={
        booked && {
          entry: { title: desk.title, startDate: booked.startDate, endDate: booked.endDate, notes: booked.memo },
          href: getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
            organizationId: organization.id,
            deskBookingId: booked.id,
          }),
          eventName: 'Desk Booking Add to Calendar Tapped',
        }
      }
      quote={quote}
      price={price}
      textPrice={quote.price && getPriceSentence({ intl, price: quote.price, unit: 'seatAndDay' })}
      refundThreshold={REFUND_THRESHOLD_ZERO_MINUTES}
      startDate={startDate}
      userBookedById={booker}
    >
      <SectionBookingSummary
        iconName="event-seat"
        title={displaySeatsLabel({ intl, seats })}
        place={displayResourceLocation({ ...desk, organization })}
        time={formatDay(startDate, { intl, now, timezoneId })}
      />
      {isAdmin && <SelectBooker selected={booker} onChange={setBooker} />}
      <BookingMemoInput value={memo} onChange={setMemo} />
    </BookingCheckout>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationDeskBookingCreate);
