import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { fetchEventUsersGet } from '@/features/events/api/fetchEventUsersGet';
import { ListButtonEventPass } from '@/features/events/sections/ListButtonEventPass';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';

export default function PageAccountEventPasses() {
  const intl = useIntl();
  const navigation = useNavigation();
  useTrackAmplitudePageOpenEvent('Account Tickets Opened');

  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Tickets' })}>
      {(own) => (
        <PageBodyPagedList
          fetchPage={fetchEventUsersGet}
          filters={{ order: 'eventStartDate:desc', ...own }}
          renderRow={(ticket, { change }) => (
            <ListButtonEventPass
              eventUser={ticket}
              onTap={({ eventUser }) =>
                navigation.navigate('ModalOrganizationEventTicket', {
                  eventUser,
                  eventUserDeleteCallback: (id: string) => change(id, { deleteDate: new Date().toISOString() }),
                })
              }
            />
          )}
          isEndedByFailure
          emptyText={intl.formatMessage({ id: 'no-tickets-events', defaultMessage: 'No Tickets' })}
          renderFailure={() => (
            <PageBodyNoData
              text={intl.formatMessage({ defaultMessage: "Couldn't show tickets. Check the internet and try again." })}
            />
          )}
        />
      )}
    </PageAccountHistory>
  );
}
