import { useIntl } from 'react-intl';
import { getCurrencyLabelWithSymbol } from '@/data/money/prices';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import type { CredentialsForm } from './FormCredentials';

/** Currencies of the countries where Mercado Pago is available. */
const currencyCodes = ['ARS', 'BRL', 'CLP', 'COP', 'MXN', 'PEN', 'UYU'];

export function SelectAccountCurrency({ form }: { form: CredentialsForm }) {
  const intl = useIntl();
  return (
    <SectionGroupSelect
      {...form.getSelectProps('currencyCode')}
      iconLeftNameAndroid="account-balance"
      label={intl.formatMessage({ defaultMessage: 'Account Currency' })}
      textHelper={intl.formatMessage({
        defaultMessage: "Your Mercado Pago account currency and this app location's currency must be the same.",
      })}
      items={currencyCodes.map((code) => ({ key: code, value: code, label: getCurrencyLabelWithSymbol(intl, code) }))}
    />
  );
}
