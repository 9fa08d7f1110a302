import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { EventUser } from '@/data/records/eventUser';
import { useSelectorEventUser } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { ButtonEventUser } from '@/features/events/sections/ButtonEventUser';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWidgetTextColors } from './useWidgetTextColors';
import { WidgetItem } from './WidgetItem';

export function WidgetItemEventUser({ eventTicket }: { eventTicket: EventUser }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { event, id, transaction } = eventTicket;
  const isStored = useSelectorEventUser(id) !== undefined;
  // Store the whole ticket, so that it opens at the door of the event even without a connection.
  useLatestResponse((eventUserId) => dispatch(fetchEventUserGet({ eventUserId })), isStored ? undefined : id);
  return (
    <WidgetItem onTap={() => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: id })}>
      <ButtonEventUser {...useWidgetTextColors()} event={event} transaction={transaction} />
    </WidgetItem>
  );
}
