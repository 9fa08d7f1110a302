import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorTicketInRoute } from '@/data/selectors/support';
import { fetchTicketGet } from '../api/fetchTicketGet';

/**
 * Returns the ticket of the current page. Archived tickets are missing from the location's list of tickets, so fetching
 * that list removes them from the store. In this case, the ticket is refetched.
 */
export function useSupportTicket(ticketId: string) {
  const ticket = useSelectorTicketInRoute();
  const load = useLoad(fetchTicketGet, { ticketId });
  const isStored = ticket !== undefined;
  const wasStored = useRef(isStored);

  // In a layout effect, so that the page never shows that the ticket is missing.
  const reload = useEffectEvent(load.reload);
  useLayoutEffect(() => {
    if (wasStored.current && !isStored) reload();
    wasStored.current = isStored;
  }, [isStored]);

  return { ticket, load };
}
