import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';

/** Whether people can save a payment method at the location: not every gateway keeps one. */
export const isPaymentMethodsAvailable = ({ organization }: { organization: Organization }) =>
  [
    organization.fondyConnectionStatus,
    organization.stripeConnectionStatus,
    organization.wayforpayConnectionStatus,
  ].includes(INTEGRATION_CONNECTION_STATUS_CONNECTED);
