import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorTicketByIdInRoute } from '@/data/selectors/support';
import { fetchTicketGet } from '../api/fetchTicketGet';

/**
 * The ticket that the page around is about. A list of the location's tickets takes it out of the store once it is
 * archived: then it is fetched again, as the server still has it.
 */
export function useSupportTicket(ticketId: string) {
  const ticket = useSelectorTicketByIdInRoute();
  const load = useLoad(fetchTicketGet, { ticketId });
  const isStored = ticket !== undefined;
  const wasStored = useRef(isStored);

  // Before anybody sees a page without it.
  const reload = useEffectEvent(load.reload);
  useLayoutEffect(() => {
    if (wasStored.current && !isStored) reload();
    wasStored.current = isStored;
  }, [isStored]);

  return { ticket, load };
}
