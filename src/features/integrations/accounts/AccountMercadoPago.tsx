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
      // `Intl` only accepts currency codes with three letters.
      value={/^[a-z]{3}$/i.test(currencyCode) ? getCurrencyLabel(intl, currencyCode) : currencyCode}
    />
  );
}
