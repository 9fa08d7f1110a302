import { useIntl } from 'react-intl';
import { alertSuccess } from '@/data/errors/errors';
import { fetchSessionSignoutOther } from '../api/fetchSessionSignoutOther';
import { SectionConfirmedAction } from './SectionConfirmedAction';

export function OtherSessionsSection() {
  const intl = useIntl();
  return (
    <SectionConfirmedAction
      header={intl.formatMessage({ defaultMessage: 'Other Sessions' })}
      footer={intl.formatMessage({
        defaultMessage:
          'This will log you out on all devices and browsers where you previously logged in, except this one.',
      })}
      label={intl.formatMessage({ defaultMessage: 'Log Out' })}
      confirmation={{
        title: intl.formatMessage({ defaultMessage: 'Log Out' }),
        text: intl.formatMessage({ defaultMessage: 'Are you sure you want to log out of all other sessions?' }),
      }}
      action={async () => {
        await fetchSessionSignoutOther();
        alertSuccess({
          text: intl.formatMessage({
            id: 'suite-alerts-success-sessions-other-signed-out',
            defaultMessage: 'You have been signed out of all other sessions.',
          }),
        });
      }}
    />
  );
}
