import { useIntl } from 'react-intl';
import { selectOrganizations } from '@/data/selectors/organizations';
import { useAppSelector } from '@/data/store/hooks';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';

/** The ways to what the user has booked, joined and ordered; without what no location offers. */
export function HistoryButtons() {
  const intl = useIntl();
  const organizations = useAppSelector(selectOrganizations);

  const histories = [
    {
      feature: 'roomBookingEnabled',
      icon: 'meeting-room',
      label: intl.formatMessage({ defaultMessage: 'Room Bookings' }),
      page: '/suite/account/room_bookings',
    },
    {
      feature: 'deskBookingEnabled',
      icon: 'event-seat',
      label: intl.formatMessage({ defaultMessage: 'Desk Bookings' }),
      page: '/suite/account/desk_bookings',
    },
    {
      feature: 'eventsEnabled',
      icon: 'confirmation-number',
      label: intl.formatMessage({ defaultMessage: 'Tickets' }),
      page: '/suite/account/event_passes',
    },
    {
      feature: 'servicesEnabled',
      icon: 'work-outline',
      label: intl.formatMessage({ defaultMessage: 'Orders' }),
      page: '/suite/account/orders',
    },
    {
      feature: 'benefitsEnabled',
      icon: 'loyalty',
      label: intl.formatMessage({ defaultMessage: 'Benefit Applications' }),
      page: '/suite/account/benefit_applications',
    },
  ] as const;

  return histories
    .filter(({ feature }) => organizations.some((organization) => organization[feature]))
    .map(({ icon, label, page }) => (
      <ButtonFullAndroid key={page} isSmallAndroid iconLeftNameAndroid={icon} label={label} href={pageLink(page)} />
    ));
}
