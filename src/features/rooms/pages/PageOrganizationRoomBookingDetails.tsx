import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorRoomBookingInRoute, useSelectorRoomOfBookingInRoute } from '@/data/selectors/roomBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { BookingPage } from '@/features/bookings/sections/BookingPage';
import { useViewerMemberships } from '@/features/bookings/sections/useViewerMemberships';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchBookingDelete } from '../api/fetchBookingDelete';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingWithRoomGet } from '../api/fetchBookingWithRoomGet';
import { getUserHasRoomBookingDeletePermission, getUserHasRoomBookingEditPermission } from '../rules/permissions';
import { BookingDetails } from '../sections/BookingDetails';

export default function PageOrganizationRoomBookingDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/rooms/booking/:bookingId'>) {
  const { bookingId, organizationId } = route.params;
  useTrackAmplitudePageOpenEvent('Room Bookings Details Opened');
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization, membership } = useOrganizationContext();
  const viewer = useViewerMemberships();
  const load = useLoad(fetchBookingWithRoomGet, { bookingId });
  const booking = useSelectorRoomBookingInRoute();
  const room = useSelectorRoomOfBookingInRoute();

  const viewed = { ...viewer, roomBooking: booking };
  const isCurrent = !booking?.deleteDate;
  const openEdit = () => {
    if (booking && room)
      navigation.navigate('ModalOrganizationRoomBookingEdit', {
        booking,
        membership,
        organization,
        organizationId,
        room,
      });
  };

  return (
    <BookingPage
      load={load}
      booking={booking}
      name={room?.title}
      refetch={async ({ id }) => (await dispatch(fetchBookingGet({ bookingId: id }))).payload.roomBooking}
      onEdit={isCurrent && room && getUserHasRoomBookingEditPermission(viewed) ? openEdit : undefined}
      canCancel={isCurrent && getUserHasRoomBookingDeletePermission(viewed)}
      isTooLate={({ dateStart, refundThreshold }, now) => isRefundThresholdPassed(refundThreshold, dateStart, now)}
      request={({ id }) => dispatch(fetchBookingDelete({ bookingId: id }))}
    >
      {(shown, onPaymentComplete) => <BookingDetails booking={shown} onPaymentComplete={onPaymentComplete} />}
    </BookingPage>
  );
}
