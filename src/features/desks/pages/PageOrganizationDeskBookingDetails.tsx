import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isDateFuture } from '@/data/dates/intervals';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorDeskBookingInRoute, useSelectorDeskOfBookingInRoute } from '@/data/selectors/deskBookings';
import { useAppDispatch } from '@/data/store/hooks';
import {
  getUserHasBookingDeletePermission,
  getUserHasBookingPrivateInfoPermission,
} from '@/features/bookings/rules/permissions';
import { BookingPage } from '@/features/bookings/sections/BookingPage';
import { useViewerMemberships } from '@/features/bookings/sections/useViewerMemberships';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { fetchDeskBookingWithDeskGet } from '../api/fetchDeskBookingWithDeskGet';
import { DeskBookingDetails } from '../sections/DeskBookingDetails';

export default function PageOrganizationDeskBookingDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/desks/booking/:deskBookingId'>) {
  useTrackAmplitudePageOpenEvent('Desk Bookings Details Opened');
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const now = useNow();
  const { isAdmin, membership, organization } = useOrganizationContext();
  const viewer = useViewerMemberships();
  const load = useLoad(fetchDeskBookingWithDeskGet, { deskBookingId: route.params.deskBookingId });
  const booking = useSelectorDeskBookingInRoute();
  const desk = useSelectorDeskOfBookingInRoute();

  const current = booking?.deleteDate ? undefined : booking;
  const isMovable =
    desk &&
    current &&
    getUserHasBookingPrivateInfoPermission({ booking: current, ...viewer }) &&
    (isAdmin || isDateFuture(current.startDate, now));

  return (
    <BookingPage
      load={load}
      booking={booking}
      name={desk?.title}
      refetch={async ({ id }) => (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking}
      onEdit={
        isMovable
          ? () =>
              navigation.navigate('ModalOrganizationDeskBookingEdit', {
                deskBooking: current,
                membership,
                organization,
              })
          : undefined
      }
      canCancel={current !== undefined && getUserHasBookingDeletePermission({ booking: current, ...viewer })}
      isTooLate={({ startDate }, time) => !isDateFuture(startDate, time)}
      request={({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id }))}
    >
      {(shown, onPaymentComplete) => <DeskBookingDetails booking={shown} onPaymentComplete={onPaymentComplete} />}
    </BookingPage>
  );
}
