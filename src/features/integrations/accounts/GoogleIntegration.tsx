import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { INTEGRATION_CONNECTION_STATUS_INCOMPLETE } from '@/data/records/integration';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { SectionFooterError } from '@/ui/sections/SectionFooterError';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';

export function GoogleIntegration({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const person = (
    <ButtonFullWithPhoto label={account.name ?? ''} description={account.email} photoUrl={account.imageUrl} />
  );

  if (organization.googleConnectionStatus === INTEGRATION_CONNECTION_STATUS_INCOMPLETE)
    return (
      <SectionAccount>
        {person}
        <SectionFooterError>
          {intl.formatMessage({
            defaultMessage:
              'The integration is not fully configured. Please grant all required access to your calendar.',
          })}
        </SectionFooterError>
        <ButtonsRowColumn>
          <ButtonFullListItem
            label={intl.formatMessage({ defaultMessage: 'Grant Additional Access' })}
            onTap={connection.connect}
          />
        </ButtonsRowColumn>
      </SectionAccount>
    );

  const toggle = (field: 'titleSyncEnabled' | 'memoSyncEnabled' | 'userNameSyncEnabled' | 'userEmailSyncEnabled') => ({
    isChecked: Boolean(account[field]),
    onChange: (isChecked: boolean) => connection.change({ [field]: isChecked }),
  });
  return (
    <>
      <SectionAccount>{person}</SectionAccount>
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Sync' })}
        footer={intl.formatMessage({ defaultMessage: 'Selected data will be synchronized to Google Calendar.' })}
      >
        <ListItemSwitch {...toggle('titleSyncEnabled')} label={intl.formatMessage({ defaultMessage: 'Title' })} />
        <ListItemSwitch
          {...toggle('memoSyncEnabled')}
          iconLeftNameAndroid="notes"
          label={intl.formatMessage({ defaultMessage: 'Memo' })}
        />
        <ListItemSwitch
          {...toggle('userNameSyncEnabled')}
          iconLeftNameAndroid="account-box"
          label={intl.formatMessage({ id: 'user-name', defaultMessage: 'Name' })}
        />
        <ListItemSwitch
          {...toggle('userEmailSyncEnabled')}
          iconLeftNameAndroid="email"
          label={intl.formatMessage({ defaultMessage: 'Email' })}
        />
      </SectionGroup>
    </>
  );
}
