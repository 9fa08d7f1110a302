import { useAppDispatch } from '@/data/store/hooks';
import { fetchEventGet } from '../api/fetchEventGet';

/** The event tells how many come and how many places are left, which changes with every ticket and host. */
export function useRefetchEvent() {
  const dispatch = useAppDispatch();
  return (eventId: string) => {
    dispatch(fetchEventGet({ eventId })).catch(() => undefined);
  };
}
