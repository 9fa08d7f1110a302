import type { IntlShape } from 'react-intl';
import type { Gateway } from '@/data/records/gateways';

/** Returns the name of a gateway for users. Undefined for most gateways, because users don't select them by name. */
export const getGatewayName = (intl: IntlShape, { name }: Partial<Gateway> = {}): string | undefined =>
  typeof name === 'object' ? intl.formatMessage(name) : name;
