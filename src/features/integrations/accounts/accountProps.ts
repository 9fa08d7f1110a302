import type { IntegrationAccount } from '@/data/records/integrationAccount';
import type { ServiceAccount } from './useServiceAccount';

/** What the part of a page draws from that shows the account of a connected service. */
export interface AccountProps {
  account: IntegrationAccount;
  connection: ServiceAccount;
}
