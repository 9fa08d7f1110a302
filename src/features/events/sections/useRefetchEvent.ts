import { useAppDispatch } from '@/data/store/hooks';
import { fetchEventGet } from '../api/fetchEventGet';

/**
 * Returns a function that refetches an event. Call it after a change of tickets or hosts, because these affect the
 * numbers of attendees and available tickets.
 */
export function useRefetchEvent() {
  const dispatch = useAppDispatch();
  return (eventId: string) => {
    dispatch(fetchEventGet({ eventId })).catch(() => undefined);
  };
}
