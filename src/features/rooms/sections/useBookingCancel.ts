import { useIntl } from 'react-intl';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { getRefundText, isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { showAlertDeleteSuccess } from '@/features/bookings/rules/showAlertDeleteSuccess';
import { alertConfirmation } from '@/ui/device/alertConfirmation';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { fetchBookingDelete } from '../api/fetchBookingDelete';

/** Cancels a booking for somebody who was told what becomes of the payment; its page closes then. */
export function useBookingCancel() {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  const { submit, isSubmitting } = useSubmit(
    async ({ billItem, id, transaction }: RoomBooking) => {
      const { payload } = await dispatch(fetchBookingDelete({ bookingId: id }));
      const currencyCode = transaction?.money?.currencyCode ?? billItem?.currencyCode;
      if (payload.refund) showAlertDeleteSuccess({ currencyCode, intl, refund: payload.refund });
    },
    { onSuccess: useCloseScreen() },
  );

  const cancel = (booking: RoomBooking) => {
    const thresholdPassed = isRefundThresholdPassed(booking.refundThreshold, booking.dateStart, Date.now());
    const question = intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel this booking?' });
    alertConfirmation({
      title: intl.formatMessage({ defaultMessage: 'Cancel Booking' }),
      text: `${question} ${getRefundText({ ...booking, intl, thresholdPassed })}`,
      buttonNoLabel: intl.formatMessage({ defaultMessage: 'Cancel' }),
      buttonYesLabel: intl.formatMessage({ defaultMessage: 'OK' }),
      onButtonYesPress: () => submit(booking),
    });
  };
  return { cancel, isCanceling: isSubmitting };
}
