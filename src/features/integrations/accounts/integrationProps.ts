import type { IntegrationAccount } from '@/data/records/integrationAccount';
import type { IntegrationAccountState } from './useIntegrationAccount';

/** Props of the components that show the account of a connected service. */
export interface IntegrationProps {
  account: IntegrationAccount;
  connection: IntegrationAccountState;
}
