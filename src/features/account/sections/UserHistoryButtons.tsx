import { useIntl } from 'react-intl';
import type { Organization } from '@/data/records/organization';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';

interface UserHistoryButtonsProps {
  /** The buttons only include features that at least one of these locations has turned on. */
  organizations: Organization[];
  getHref: (history: 'room_bookings' | 'desk_bookings' | 'event_passes' | 'orders' | 'benefit_applications') => string;
}

/** Links to the histories of bookings, tickets, orders and benefit applications. */
export function UserHistoryButtons({ organizations, getHref }: UserHistoryButtonsProps) {
  const intl = useIntl();

  const histories = [
    {
      feature: 'roomBookingEnabled',
      icon: 'meeting-room',
      label: intl.formatMessage({ defaultMessage: 'Room Bookings' }),
      history: 'room_bookings',
    },
    {
      feature: 'deskBookingEnabled',
      icon: 'event-seat',
      label: intl.formatMessage({ defaultMessage: 'Desk Bookings' }),
      history: 'desk_bookings',
    },
    {
      feature: 'eventsEnabled',
      icon: 'confirmation-number',
      label: intl.formatMessage({ defaultMessage: 'Tickets' }),
      history: 'event_passes',
    },
    {
      feature: 'servicesEnabled',
      icon: 'work-outline',
      label: intl.formatMessage({ defaultMessage: 'Orders' }),
      history: 'orders',
    },
    {
      feature: 'benefitsEnabled',
      icon: 'loyalty',
      label: intl.formatMessage({ defaultMessage: 'Benefit Applications' }),
      history: 'benefit_applications',
    },
  ] as const;

  return histories
    .filter(({ feature }) => organizations.some((organization) => organization[feature]))
    .map(({ icon, label, history }) => (
      <ButtonFullAndroid
        key={history}
        isSmallAndroid
        iconLeftNameAndroid={icon}
        label={label}
        href={getHref(history)}
      />
    ));
}
