import { useIntl } from 'react-intl';
import { ButtonFull } from '@/ui/rows/ButtonFull';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SelectServiceOption } from './SelectServiceOption';

export function XeroIntegration({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  return (
    <>
      <SectionAccount>
        <ButtonFull label={account.name ?? ''} description={account.email} />
      </SectionAccount>
      <SectionGroup footer={intl.formatMessage({ defaultMessage: 'The Xero organization for data sync.' })}>
        <SelectServiceOption connection={connection} label="Organization" />
      </SectionGroup>
    </>
  );
}
