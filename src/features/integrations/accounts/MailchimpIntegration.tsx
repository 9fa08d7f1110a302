import { useIntl } from 'react-intl';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SectionSync } from './SectionSync';
import { SelectServiceOption } from './SelectServiceOption';

export function MailchimpIntegration(props: IntegrationProps) {
  const { account, connection } = props;
  const intl = useIntl();
  const tags = {
    adminTagSyncEnabled: intl.formatMessage({ defaultMessage: 'Administrator' }),
    companyManagerTagSyncEnabled: intl.formatMessage({ defaultMessage: 'Company Manager' }),
    companyTitleTagSyncEnabled: intl.formatMessage({ defaultMessage: 'Company Name' }),
    organizationTagSyncEnabled: intl.formatMessage({ defaultMessage: 'Location' }),
  };
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue
          iconLeftNameAndroid="account-box"
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-mailchimp-account-name',
            defaultMessage: 'Account Name',
          })}
          value={account.accountName}
        />
        <ListItemLabelValue
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-mailchimp-account-login-name',
            defaultMessage: 'Username',
          })}
          value={account.loginName}
        />
        <ListItemLabelValue
          iconLeftNameAndroid="email"
          label={intl.formatMessage({ defaultMessage: 'Email' })}
          value={account.loginEmail}
        />
      </SectionAccount>
      <SectionSync
        {...props}
        service="MAILCHIMP"
        description={intl.formatMessage({
          id: 'suite-modal-settings-integration-mailchimp-update-sync-enabled-desc',
          defaultMessage:
            'Enable to sync members to Mailchimp. If a user with the same email already exists on Mailchimp, its record will be updated.',
        })}
      >
        <SelectServiceOption
          connection={connection}
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-mailchimp-account-audience',
            defaultMessage: 'Audience',
          })}
        />
      </SectionSync>
      {account.syncEnabled && (
        <SectionGroup
          header={intl.formatMessage({ defaultMessage: 'Tags' })}
          footer={intl.formatMessage({ defaultMessage: 'Add a corresponding tag to a contact on Mailchimp.' })}
        >
          {(Object.keys(tags) as (keyof typeof tags)[]).map((field) => (
            <ListItemSwitch
              key={field}
              label={tags[field]}
              isChecked={Boolean(account[field])}
              onChange={(isChecked) => connection.change({ [field]: isChecked })}
            />
          ))}
        </SectionGroup>
      )}
    </>
  );
}
