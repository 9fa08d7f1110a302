import { useIntl } from 'react-intl';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SelectServiceOption } from './SelectServiceOption';

export function SaltoKSIntegration({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue
          iconLeftNameAndroid="email"
          label={intl.formatMessage({ defaultMessage: 'Email' })}
          value={account.email}
        />
      </SectionAccount>
      <SectionGroup
        footer={intl.formatMessage({ defaultMessage: 'Select a site to grant access to a group based on a plan.' })}
      >
        <SelectServiceOption
          connection={connection}
          label={intl.formatMessage({
            id: 'suite-page-organization-settings-integrations-saltoks-account-site-title',
            defaultMessage: 'Site',
          })}
        />
      </SectionGroup>
    </>
  );
}
