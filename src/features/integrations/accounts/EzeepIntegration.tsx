import { useIntl } from 'react-intl';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SectionSync } from './SectionSync';
import { SelectServiceOption } from './SelectServiceOption';

export function EzeepIntegration(props: IntegrationProps) {
  const { account, connection } = props;
  const intl = useIntl();
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue
          iconLeftNameAndroid="account-box"
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-ezeep-account-name',
            defaultMessage: 'Account Name',
          })}
          value={account.username}
        />
        <ListItemLabelValue
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-ezeep-organization-name',
            defaultMessage: 'Organization Name',
          })}
          value={account.organizationName}
        />
      </SectionAccount>
      <SectionSync
        {...props}
        service="EZEEP"
        description={intl.formatMessage({
          id: 'suite-modal-settings-integration-ezeep-update-sync-enabled-desc',
          defaultMessage:
            'Enable to sync members to ezeep. If a user with the same email already exists on ezeep, its record will be updated.',
        })}
      >
        <SelectServiceOption
          connection={connection}
          label={intl.formatMessage({
            id: 'suite-modal-settings-integration-ezeep-update-user-group',
            defaultMessage: 'User Group',
          })}
        />
      </SectionSync>
    </>
  );
}
