import { useIntl } from 'react-intl';
import { getCurrencyLabel } from '@/data/money/prices';
import { AccountGateway } from './AccountGateway';
import type { AccountProps } from './accountProps';

export function AccountMercadoPago(props: AccountProps) {
  const intl = useIntl();
  const { currencyCode = '' } = props.account;
  return (
    <AccountGateway
      {...props}
      label={intl.formatMessage({ defaultMessage: 'Account Currency' })}
      // Names are known only of what looks like the code of a currency.
      value={/^[a-z]{3}$/i.test(currencyCode) ? getCurrencyLabel(intl, currencyCode) : currencyCode}
    />
  );
}
