import type { ReactElement } from 'react';
import { useIntl } from 'react-intl';
import { useSelectorTicketsByOrganizationIdInRoute } from '@/data/selectors/support';
import { ROOM_FOR_FAB } from '@/ui/fab/roomForFab';
import { BUTTON_3_LINES_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { findTickets, getSortedTickets } from '../rules/ticketList';
import { ButtonTicket } from './ButtonTicket';

interface TicketsProps {
  search?: string;
  /** Above the tickets. */
  ListHeaderComponent?: ReactElement | null;
  /** In the place of a search that finds nothing. */
  ListEmptyComponent?: ReactElement;
  refreshing?: boolean;
  onRefresh?: () => void;
}

/** The tickets of the location around, or those that a search finds. */
export function Tickets({ search = '', ListEmptyComponent, ...list }: TicketsProps) {
  const intl = useIntl();
  const tickets = useSelectorTicketsByOrganizationIdInRoute();
  return (
    <SectionGroupFlatList
      {...list}
      items={getSortedTickets(findTickets(intl, tickets, search))}
      rowHeight={BUTTON_3_LINES_HEIGHT}
      renderRow={({ item }) => <ButtonTicket ticket={item} />}
      ListEmptyComponent={ListEmptyComponent ?? <SectionItemNotFound />}
      contentContainerStylePaddingBottom={ROOM_FOR_FAB}
    />
  );
}
