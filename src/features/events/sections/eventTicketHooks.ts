import { useIntl } from 'react-intl';
import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import type { EventUser } from '@/data/records/eventUser';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { isEventRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { useCancellation } from '@/features/bookings/sections/useCancellation';
import { fetchEventUserDelete } from '../api/fetchEventUserDelete';
import { useRefetchEvent } from './useRefetchEvent';

/** Returns a function that refetches a ticket and its event, such as after a payment. */
export function useRefetchEventTicket() {
  const dispatch = useAppDispatch();
  const refreshEvent = useRefetchEvent();
  return async ({ eventRef, id }: EventUser) => {
    refreshEvent(eventRef);
    return (await dispatch(fetchEventUserGet({ eventUserId: id }))).payload.eventUser;
  };
}

/** Returns a function that deletes a ticket without a question, and refetches the event for its free seats. */
export function useDeleteEventTicket() {
  const dispatch = useAppDispatch();
  const refreshEvent = useRefetchEvent();
  return async ({ eventRef, id }: EventUser) => {
    const response = await dispatch(fetchEventUserDelete({ eventUserId: id }));
    refreshEvent(eventRef);
    return response;
  };
}

/** Returns a function that cancels a ticket. Admins can cancel the tickets of all users. */
export function useCancelEventTicket(onSuccess: (ticket: EventUser) => void) {
  const intl = useIntl();
  return useCancellation<EventUser>({
    title: intl.formatMessage({ defaultMessage: 'Cancel Ticket' }),
    confirmationText: intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel ticket?' }),
    getSubject: ({ event, user }) => [event?.title, formatUserName(user)].filter(Boolean).join('\n'),
    isTooLate: isEventRefundThresholdPassed,
    refetch: useRefetchEventTicket(),
    request: useDeleteEventTicket(),
    onSuccess,
  });
}
