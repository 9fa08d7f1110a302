import type { IntegrationAccount } from '@/data/records/integrationAccount';
import type { IntegrationAccountState } from './useIntegrationAccount';

/** What the part of a page draws from that shows the account of a connected service. */
export interface AccountProps {
  account: IntegrationAccount;
  connection: IntegrationAccountState;
}
