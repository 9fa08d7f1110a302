import { fetchEventUserGet } from '@/data/calls/fetchEventUserGet';
import { isConsistentWith } from '@/data/comparison/equivalence';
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
  const stored = useSelectorEventUser(id);
  const isUpToDate = stored !== undefined && isConsistentWith(stored, eventTicket);
  // Store the whole ticket, so that it opens at the door of the event even without a connection. Refetch it when the
  // card has changed, for example because the event was postponed.
  useLatestResponse((eventUserId) => dispatch(fetchEventUserGet({ eventUserId })), isUpToDate ? undefined : id);
  return (
    <WidgetItem onTap={() => navigation.navigate('ModalOrganizationEventTicket', { eventTicketId: id })}>
      <ButtonEventUser {...useWidgetTextColors()} event={event} transaction={transaction} />
    </WidgetItem>
  );
}
