import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { getCurrencyLabelWithSymbol } from '@/data/money/prices';
import type { Organization } from '@/data/records/organization';
import type { Payer } from '@/data/records/payer';
import { formatRate } from '@/data/texts/numbers';
import { SectionBillingDetails } from '@/features/membership/sections/SectionBillingDetails';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import { getAltCurrencies, type PayerValues } from '../rules/payerForm';

interface PayerFieldsProps {
  form: Form<PayerValues>;
  payer: Payer;
  organization: Organization;
  textHelperBilling?: string;
  textHelperAutoInvoice: string;
}

/** The invoice settings of a company or member. */
export function PayerFields({ form, payer, organization, textHelperBilling, textHelperAutoInvoice }: PayerFieldsProps) {
  const intl = useIntl();
  const altCurrencies = getAltCurrencies(organization, payer);
  const selected = altCurrencies.find(({ id }) => id === form.values.altCurrencyId);

  const renderInvoicing = () => (
    <>
      <SectionGroupSwitch
        {...form.getSwitchProps('billAutoFinalize')}
        label={intl.formatMessage({ defaultMessage: 'Auto-Invoice' })}
        textHelper={textHelperAutoInvoice}
      />
      <SectionGroupSwitch
        {...form.getSwitchProps('billAutoPay')}
        label={intl.formatMessage({ defaultMessage: 'Auto-Pay' })}
        textHelper={intl.formatMessage({ defaultMessage: 'Invoice payments are collected automatically.' })}
      />
      {altCurrencies.length > 0 && (
        <SectionGroupSwitch
          {...form.getSwitchProps('isAltCurrencyEnabled')}
          label={intl.formatMessage({ defaultMessage: 'Alternative Currency' })}
          textHelper={intl.formatMessage({
            defaultMessage: 'Amounts are converted into the selected currency when an invoice is issued.',
          })}
        />
      )}
      {altCurrencies.length > 0 && form.values.isAltCurrencyEnabled && (
        <SectionGroupSelect
          {...form.getSelectProps('altCurrencyId')}
          iconLeftNameAndroid="account-balance"
          label={intl.formatMessage({ defaultMessage: 'Currency' })}
          items={altCurrencies.map(({ id, currencyCode }) => ({
            key: id,
            value: id,
            label: getCurrencyLabelWithSymbol(intl, currencyCode),
          }))}
          textHelper={
            selected &&
            intl.formatMessage(
              { defaultMessage: 'Exchange rate: {exchangeRate} {altCurrencyCode}/{baseCurrencyCode}.' },
              {
                exchangeRate: formatRate(intl, selected.exchangeRate),
                altCurrencyCode: selected.currencyCode,
                baseCurrencyCode: organization.currencyCode,
              },
            )
          }
        />
      )}
    </>
  );

  return (
    <>
      <SectionBillingDetails field={form.getFieldProps('billingAddress')} textHelper={textHelperBilling} />
      {organization.chargeCardEnabled && renderInvoicing()}
    </>
  );
}
