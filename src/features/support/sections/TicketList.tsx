import type { ReactElement } from 'react';
import { useIntl } from 'react-intl';
import { useSelectorTicketsInRoute } from '@/data/selectors/support';
import { FAB_CLEARANCE } from '@/ui/fab/fabClearance';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { getSortedTickets, searchTickets } from '../rules/ticketList';
import { ButtonTicket } from './ButtonTicket';

interface TicketListProps {
  search?: string;
  ListHeaderComponent?: ReactElement | null;
  /** Shown if there are no tickets. Defaults to a message that nothing was found. */
  ListEmptyComponent?: ReactElement;
  refreshing?: boolean;
  onRefresh?: () => void;
}

/** The tickets of the current location that match the search. */
export function TicketList({ search = '', ListEmptyComponent, ...list }: TicketListProps) {
  const intl = useIntl();
  const tickets = useSelectorTicketsInRoute();
  return (
    <SectionGroupFlatList
      {...list}
      items={getSortedTickets(searchTickets(intl, tickets, search))}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => <ButtonTicket ticket={item} />}
      ListEmptyComponent={ListEmptyComponent ?? <SectionItemNotFound />}
      contentContainerStylePaddingBottom={FAB_CLEARANCE}
    />
  );
}
