import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/helpers/prices';
import type { EventUser } from '@/data/records/eventUser';
import { getRowCover } from '@/ui/rows/getRowCover';
import { ButtonEventUser } from './ButtonEventUser';

interface ListButtonEventPassProps {
  eventUser: EventUser;
  onTap: (tapped: { eventUser: EventUser }) => void;
}

/** A ticket in a list of many, with the event's picture and the price. */
export function ListButtonEventPass({ eventUser, onTap }: ListButtonEventPassProps) {
  const intl = useIntl();
  return (
    <ButtonEventUser
      {...eventUser}
      {...getRowCover(eventUser.event?.coverUrl)}
      value={getPaymentPrice({ ...eventUser, intl })}
      onTap={() => onTap({ eventUser })}
    />
  );
}
