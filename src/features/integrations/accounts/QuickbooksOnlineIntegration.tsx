import { ButtonFull } from '@/ui/rows/ButtonFull';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';

export function QuickbooksOnlineIntegration({ account }: IntegrationProps) {
  return (
    <>
      <SectionAccount>
        <ButtonFull label={account.name ?? ''} description={account.email} />
      </SectionAccount>
      <SectionGroup>
        <ListItemLabelValue label="Company Name" value={account.companyName} />
      </SectionGroup>
    </>
  );
}
