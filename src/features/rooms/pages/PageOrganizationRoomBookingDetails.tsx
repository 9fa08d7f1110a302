import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  useSelectorRoomBookingByBookingIdInRoute,
  useSelectorRoomByBookingIdInRoute,
} from '@/data/selectors/roomBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { useCancellation } from '@/features/bookings/sections/useCancellation';
import { PageBodyPaymentEnd } from '@/features/payments/checkout/PageBodyPaymentEnd';
import { usePaymentCompletion } from '@/features/payments/checkout/usePaymentCompletion';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getPageEditButton, type HeaderButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { fetchBookingDelete } from '../api/fetchBookingDelete';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingWithRoomGet } from '../api/fetchBookingWithRoomGet';
import { getUserHasRoomBookingDeletePermission, getUserHasRoomBookingEditPermission } from '../rules/permissions';
import { BookingDetails } from '../sections/BookingDetails';

/** A booking of a room, which its booker and administrators can change, pay and cancel here. */
export default function PageOrganizationRoomBookingDetails({
  route,
}: PageProps<'/suite/organizations/:organizationId/rooms/booking/:bookingId'>) {
  const { bookingId, organizationId } = route.params;
  useTrackAmplitudePageOpenEvent('Room Bookings Details Opened');
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const load = useLoad(fetchBookingWithRoomGet, { bookingId });
  const booking = useSelectorRoomBookingByBookingIdInRoute();
  const room = useSelectorRoomByBookingIdInRoute();
  const { organization, membership, userRef } = usePlace();
  const { cancel, isCanceling } = useCancellation({
    title: intl.formatMessage({ defaultMessage: 'Cancel Booking' }),
    question: intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel this booking?' }),
    isTooLate: ({ dateStart, refundThreshold }: RoomBooking, now) =>
      isRefundThresholdPassed(refundThreshold, dateStart, now),
    request: ({ id }) => dispatch(fetchBookingDelete({ bookingId: id })),
    onSuccess: useCloseScreen(),
  });
  const payment = usePaymentCompletion({
    item: booking,
    read: async ({ id }) => (await dispatch(fetchBookingGet({ bookingId: id }))).payload.roomBooking,
    successText: intl.formatMessage({ defaultMessage: 'Booking paid successfully.' }),
  });

  const viewed = { membership, roomBooking: booking, userRef };
  const buttons: HeaderButton[] = [];
  if (booking && !booking.deleteDate && room && getUserHasRoomBookingEditPermission(viewed)) {
    const openEdit = () =>
      navigation.navigate('ModalOrganizationRoomBookingEdit', {
        booking,
        membership,
        organization,
        organizationId,
        room,
      });
    buttons.push(getPageEditButton({ intl, onTap: openEdit }));
    if (getUserHasRoomBookingDeletePermission(viewed))
      buttons.push({
        label: intl.formatMessage({ defaultMessage: 'Cancel' }),
        showInContextMenu: true,
        enabled: !isCanceling,
        onTap: () => cancel(booking),
      });
  }

  const getBody = () => {
    if (isCanceling) return <PageBodyLoading />;
    if (!booking && payment.hasFailed && !load.isRefreshing)
      return (
        <PageBodyPaymentEnd
          iconName="warning"
          title={intl.formatMessage({ defaultMessage: 'Payment Failed' })}
          text={intl.formatMessage({ defaultMessage: 'Could not pay for booking.' })}
        />
      );
    return (
      <PageLadder
        load={load}
        record={booking}
        missingText={intl.formatMessage({ defaultMessage: 'The booking does not exist or was canceled.' })}
      >
        {(shown) => (
          <PageBodyScrollView onRefresh={load.reload} refreshing={load.isRefreshing}>
            <BookingDetails booking={shown} onPaymentComplete={payment.complete} />
          </PageBodyScrollView>
        )}
      </PageLadder>
    );
  };

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Booking' })} rightButtons={buttons} />
      {getBody()}
    </>
  );
}
