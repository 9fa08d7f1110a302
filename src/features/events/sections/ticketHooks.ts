import { useIntl } from 'react-intl';
import type { EventUser } from '@/data/records/eventUser';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { isEventRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { useCancellation } from '@/features/bookings/sections/useCancellation';
import { fetchEventUserDelete } from '../api/fetchEventUserDelete';
import { fetchEventUserGet } from '../api/fetchEventUserGet';
import { useRefetchEvent } from './useRefetchEvent';

/** Reads what has become of a ticket that was paid, or was to be. */
export function useRefetchTicket() {
  const dispatch = useAppDispatch();
  const refreshEvent = useRefetchEvent();
  return async ({ eventRef, id }: EventUser) => {
    refreshEvent(eventRef);
    return (await dispatch(fetchEventUserGet({ eventUserId: id }))).payload.eventUser;
  };
}

/** Cancels a ticket: one's own, or as an administrator. */
export function useCancelTicket(onSuccess: (ticket: EventUser) => void) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const refreshEvent = useRefetchEvent();
  return useCancellation<EventUser>({
    title: intl.formatMessage({ defaultMessage: 'Cancel Ticket' }),
    question: intl.formatMessage({ defaultMessage: 'Are you sure you want to cancel ticket?' }),
    getSubject: ({ event, user }) => [event?.title, formatUserName(user)].filter(Boolean).join('\n'),
    isTooLate: isEventRefundThresholdPassed,
    refetch: useRefetchTicket(),
    request: async ({ eventRef, id }) => {
      const response = await dispatch(fetchEventUserDelete({ eventUserId: id }));
      refreshEvent(eventRef);
      return response;
    },
    onSuccess,
  });
}
