import type { IntlShape } from 'react-intl';
import type { Gateway } from '@/data/records/gateways';

/** What people know the gateway by; most of them they don't choose by name. */
export const getGatewayName = (intl: IntlShape, { name }: Partial<Gateway> = {}): string | undefined =>
  typeof name === 'object' ? intl.formatMessage(name) : name;
