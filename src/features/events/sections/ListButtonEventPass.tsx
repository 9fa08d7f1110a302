import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import type { EventUser } from '@/data/records/eventUser';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonEventUser } from './ButtonEventUser';

interface ListButtonEventPassProps {
  eventUser: EventUser;
  /** Called after the ticket was cancelled on the screen that the item opens. */
  onDelete: (eventUserId: string) => void;
}

/** List item of a ticket, with the event's image and the price. Opens the ticket. */
export function ListButtonEventPass({ eventUser, onDelete }: ListButtonEventPassProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  return (
    <ButtonEventUser
      {...eventUser}
      {...useRowImageProps(eventUser.event?.coverUrl)}
      value={getPaymentPrice({ ...eventUser, intl })}
      onTap={() =>
        navigation.navigate('ModalOrganizationEventTicket', {
          eventTicketId: eventUser.id,
          eventUser,
          eventUserDeleteCallback: onDelete,
        })
      }
    />
  );
}
