import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/helpers/prices';
import type { EventUser } from '@/data/records/eventUser';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRowCover } from '@/ui/rows/useRowCover';
import { ButtonEventUser } from './ButtonEventUser';

interface ListButtonEventPassProps {
  eventUser: EventUser;
  /** The ticket was cancelled on the screen that the row opens. */
  onDelete: (eventUserId: string) => void;
}

/** A ticket in a list of many, with the event's picture and the price. It opens the ticket. */
export function ListButtonEventPass({ eventUser, onDelete }: ListButtonEventPassProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  return (
    <ButtonEventUser
      {...eventUser}
      {...useRowCover(eventUser.event?.coverUrl)}
      value={getPaymentPrice({ ...eventUser, intl })}
      onTap={() =>
        navigation.navigate('ModalOrganizationEventTicket', {
          eventUser,
          organizationId: eventUser.organizationRef,
          eventUserDeleteCallback: onDelete,
        })
      }
    />
  );
}
