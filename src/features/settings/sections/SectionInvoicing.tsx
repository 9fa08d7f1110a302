import { useIntl } from 'react-intl';
import { isBillDueDaysValid } from '@/data/forms/validation';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionAltCurrencies } from './SectionAltCurrencies';
import { SettingSelect } from './SettingSelect';
import { useSettingNumber, useSettingText } from './useSettingField';

/** Settings for invoices: bank account, due date, billing cycle and additional currencies. */
export function SectionInvoicing() {
  const intl = useIntl();
  const bankAccount = intl.formatMessage({ defaultMessage: 'Bank Account' });
  const bankDetails = useSettingText('bankDetails', bankAccount);
  const dueLabel = intl.formatMessage({ defaultMessage: 'Payment Due' });
  const billDueDays = useSettingNumber('billDueDays', dueLabel, isBillDueDaysValid);

  return (
    <>
      <SectionGroupTextarea
        {...bankDetails}
        label={bankAccount}
        placeholder={bankAccount}
        textHelper={intl.formatMessage(
          { defaultMessage: '{bankAccount} appears on a invoice footer.' },
          { bankAccount },
        )}
      />
      <SectionGroupInput
        {...billDueDays}
        iconLeftNameAndroid="access-time"
        type="number"
        label={dueLabel}
        textHelper={intl.formatMessage({
          defaultMessage: 'The number of days from the invoice issue date by which the payment is due.',
        })}
      />
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Subscriptions' })}
        footer={intl.formatMessage({
          defaultMessage:
            'Determines the date of the first full invoice and the day of the month for subsequent invoices. A prorated invoice will be issued if a subscription starts before the billing cycle anchor date.',
        })}
      >
        <SettingSelect
          field="billingCycleAnchor"
          label={intl.formatMessage({ defaultMessage: 'Billing Cycle Anchor' })}
          items={[
            { key: 'any', value: 'any', label: intl.formatMessage({ defaultMessage: 'Subscription Start Date' }) },
            { key: 'day', value: 'day', label: intl.formatMessage({ defaultMessage: 'First Day of the Month' }) },
          ]}
        />
      </SectionGroup>
      <SectionAltCurrencies />
    </>
  );
}
