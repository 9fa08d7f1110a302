import { useIntl } from 'react-intl';
import { getCurrencyLabel } from '@/data/money/prices';
import { GatewayIntegration } from './GatewayIntegration';
import type { IntegrationProps } from './integrationProps';

export function MercadoPagoIntegration(props: IntegrationProps) {
  const intl = useIntl();
  const { currencyCode = '' } = props.account;
  return (
    <GatewayIntegration
      {...props}
      label={intl.formatMessage({ defaultMessage: 'Account Currency' })}
      // `Intl` only accepts currency codes with three letters.
      value={/^[a-z]{3}$/i.test(currencyCode) ? getCurrencyLabel(intl, currencyCode) : currencyCode}
    />
  );
}
