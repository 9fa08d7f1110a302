import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { isDateFuture } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Organization } from '@/data/records/organization';
import { displayResourceLocation } from '@/data/records/resources';
import type { Room } from '@/data/records/room';
import { useAppDispatch } from '@/data/store/hooks';
import { join } from '@/data/texts/texts';
import { userIsCurrentBookingOwner } from '@/features/bookings/rules/permissions';
import { BookingCheckout } from '@/features/bookings/sections/BookingCheckout';
import { BookingMemoInput } from '@/features/bookings/sections/BookingMemoInput';
import { useBookingPrice } from '@/features/bookings/sections/useBookingPrice';
import { useGoodsForSale } from '@/features/payments/checkout/useGoodsForSale';
import { useQuote } from '@/features/payments/checkout/useQuote';
import { canReceivePushes } from '@/platform/pushMessages';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { fetchPaymentMethodsRoomBookings } from '../api/fetchPaymentMethodsRoomBookings';
import { fetchRoomGet } from '../api/fetchRoomGet';
import { getBookingLimits } from '../rules/bookingRange';
import { REMINDER_LEAD_TIME } from '../rules/bookingTimes';
import { isCheckInAwaited } from '../rules/checkIn';
import { getRoomBookingPriceSentence } from '../rules/roomPrices';
import { BookingTitleInput } from '../sections/BookingTitleInput';
import { SectionBookingTime } from '../sections/SectionBookingTime';
import { SectionPeople } from '../sections/SectionPeople';
import { useRoomPurchase } from '../sections/useRoomPurchase';

interface NewBookingParameters {
  /** Selected time range, in milliseconds. */
  bookingInitialTimeFromMsec: number;
  bookingInitialTimeToMsec: number;
  organization: Organization;
  organizationId: string;
  room: Room;
}

/** Dialog for booking a room on the day that was tapped in the calendar. */
function ModalOrganizationRoomBookingCreate({ route }: ModalProps<NewBookingParameters>) {
  const { bookingInitialTimeFromMsec, bookingInitialTimeToMsec } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { goods, item: room } = useGoodsForSale(
    route.params.room,
    ({ bookingRefundThreshold, title }) => ({ bookingRefundThreshold, title }),
    async () => (await dispatch(fetchRoomGet({ roomId: route.params.room.id }))).payload.room,
  );
  const { membership, organization, userRef = '' } = useOrganizationContext();
  const members = useMemberships(organization.id);

  const [texts, setTexts] = useState({ title: '', memo: '' });
  const [range, setRange] = useState({ from: bookingInitialTimeFromMsec, to: bookingInitialTimeToMsec });
  const [people, setPeople] = useState({ booker: userRef, attendees: [] as string[] });

  const quote = useQuote(fetchPaymentMethodsRoomBookings, {
    roomId: room.id,
    userId: people.booker,
    startDate: new Date(range.from).toISOString(),
    endDate: new Date(range.to).toISOString(),
  });
  const price = useBookingPrice(quote);

  const purchase = useRoomPurchase({
    booking: {
      attendees: people.attendees.map((id) => ({ user: { id } })),
      dateStart: range.from,
      dateEnd: range.to,
      ...texts,
      userRefOwner: people.booker,
    },
    cost: price.cost,
    goods,
    members,
    quote,
    room,
  });

  const limits = getBookingLimits({ membership, organization, room }, bookingInitialTimeFromMsec);
  const booked = purchase.item;
  const now = useNow();
  const isCheckInRequired = booked && isCheckInAwaited(room, booked);
  // Check again after booking: the user may have allowed push notifications in the meantime.
  const { response: isReached } = useLatestResponse(canReceivePushes, { bookingId: booked?.id });
  const isReminded =
    isReached &&
    booked &&
    userIsCurrentBookingOwner(booked, userRef) &&
    isDateFuture(booked.dateStart, now + REMINDER_LEAD_TIME);
  const successNotice = isCheckInRequired
    ? intl.formatMessage({
        defaultMessage:
          "Before entering the room, don't forget to check in via the room display at the door. If nobody checks in, the booking will auto-cancel after a few minutes to free up space.",
      })
    : isReminded && intl.formatMessage({ defaultMessage: "We'll notify you 5 minutes before it starts." });

  return (
    <BookingCheckout
      title={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-title',
        defaultMessage: 'New Booking',
      })}
      purchase={purchase}
      successText={join([displayResourceLocation({ ...room, organization }), successNotice], '\n')}
      calendar={
        booked && {
          entry: {
            title: booked.title ?? '',
            startDate: booked.dateStart,
            endDate: booked.dateEnd,
            notes: booked.memo,
          },
          href: getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
            organizationId: organization.id,
            bookingId: booked.id,
          }),
          eventName: 'Room Booking Add to Calendar Tapped',
        }
      }
      quote={quote}
      price={price}
      textPrice={
        quote.price && getRoomBookingPriceSentence({ intl, minimumTime: room.minimumTime, price: quote.price })
      }
      refundThreshold={room.bookingRefundThreshold}
      startDate={range.from}
      userBookedById={people.booker}
    >
      <SectionGroup>
        <ListItemLabelValue iconLeftNameAndroid="meeting-room" label={room.title} value={organization.title} />
      </SectionGroup>
      <BookingTitleInput value={texts.title} onChange={(title) => setTexts({ ...texts, title })} />
      <SectionBookingTime range={range} limits={limits} room={room} organization={organization} onChange={setRange} />
      {isMembershipRoleTypeAdminOrMember(membership?.roleType) && (
        <SectionPeople
          members={members}
          userBookedById={people.booker}
          attendees={people.attendees}
          onBookerChange={(booker) => setPeople({ booker, attendees: [] })}
          onAttendeesChange={(attendees) => setPeople({ ...people, attendees })}
          isDisabled={purchase.isPaying}
        />
      )}
      <BookingMemoInput value={texts.memo} onChange={(memo) => setTexts({ ...texts, memo })} />
    </BookingCheckout>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationRoomBookingCreate);
