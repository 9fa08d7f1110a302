import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { getAccountStatus, type IntegrationService } from '@/data/records/integrationServices';
import { join } from '@/data/texts/texts';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getSyncNote } from '../rules/syncNote';
import type { IntegrationProps } from './integrationProps';

interface SectionSyncProps extends IntegrationProps {
  service: IntegrationService;
  description: string;
  /** Settings that are only shown while the sync is on. */
  children: ReactNode;
}

/** The switch for syncing the location's members to a service, with the status of the last sync. */
export function SectionSync({ account, connection, service, description, children }: SectionSyncProps) {
  const intl = useIntl();
  const now = useNow();
  const { organization } = useOrganizationContext();
  const { lastSyncDate, lastSyncError, syncEnabled } = account;
  const status = getAccountStatus(organization, service, 'syncStatus');
  const sync = intl.formatMessage({ defaultMessage: 'Sync' });
  return (
    <SectionGroup
      header={sync}
      footer={join([description, syncEnabled && getSyncNote(intl, { status, lastSyncDate, now })], '\n\n')}
      footerError={
        lastSyncError &&
        intl.formatMessage(
          { defaultMessage: '{integration} returned the following error: "{error}"' },
          { integration: connection.name, error: lastSyncError },
        )
      }
    >
      <ListItemSwitch
        label={sync}
        isChecked={Boolean(syncEnabled)}
        onChange={(isChecked) => connection.change({ syncEnabled: isChecked })}
      />
      {syncEnabled && children}
    </SectionGroup>
  );
}
