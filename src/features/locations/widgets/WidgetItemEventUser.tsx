import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import { useLoad } from '@/data/hooks/useLoad';
import type { EventUser } from '@/data/records/eventUser';
import { ButtonEventUser } from '@/features/events/sections/ButtonEventUser';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWidgetTextColors } from './useWidgetTextColors';
import { WidgetItem } from './WidgetItem';

export function WidgetItemEventUser({ eventTicket }: { eventTicket: EventUser }) {
  const navigation = useNavigation();
  const { event, id, transaction } = eventTicket;
  // Store the whole ticket, so that it opens at the door of the event even without a connection.
  useLoad(fetchEventUserGet, { eventUserId: id });
  return (
    <WidgetItem onTap={() => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: id })}>
      <ButtonEventUser {...useWidgetTextColors()} event={event} transaction={transaction} />
    </WidgetItem>
  );
}
