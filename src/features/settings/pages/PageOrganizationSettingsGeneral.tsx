import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getCurrencyLabel } from '@/data/money/prices';
import { getLocalesWithNativeName } from '@/i18n/locales';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionInvoicing } from '../sections/SectionInvoicing';
import { SectionSchedules } from '../sections/SectionSchedules';
import { SectionTaxes } from '../sections/SectionTaxes';
import { SelectTimezone } from '../sections/SelectTimezone';
import { SettingSelect } from '../sections/SettingSelect';
import { SettingSwitch } from '../sections/SettingSwitch';
import { SettingsPage } from '../sections/SettingsPage';
import { useSettingText } from '../sections/useSettingField';

/** Settings for the whole location: language, time zone, opening hours, billing and taxes. */
export default function PageOrganizationSettingsGeneral() {
  useTrackAmplitudePageOpenEvent('Settings General Opened');
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const invoicingDetails = intl.formatMessage({ defaultMessage: 'Billing Details' });
  const billingAddress = useSettingText('billingAddress', invoicingDetails);

  return (
    <SettingsPage title={intl.formatMessage({ defaultMessage: 'General' })}>
      <SectionGroup
        footer={intl.formatMessage({
          defaultMessage:
            "Default language applies where a user's language is undefined, for example company invoices, payment descriptions on payment gateways, visitor registration, and a few more places.",
        })}
      >
        <SettingSelect
          field="locale"
          iconLeftNameAndroid="language"
          label={intl.formatMessage({ defaultMessage: 'Language' })}
          items={getLocalesWithNativeName().map(({ key, nativeName }) => ({ key, value: key, label: nativeName }))}
        />
      </SectionGroup>
      <SectionGroup>
        <ListItemLabelValue
          iconLeftNameAndroid="account-balance"
          label={intl.formatMessage({ defaultMessage: 'Currency' })}
          value={getCurrencyLabel(intl, organization.currencyCode)}
        />
      </SectionGroup>
      <SelectTimezone />
      <SectionSchedules />
      <SectionGroupTextarea
        {...billingAddress}
        header={intl.formatMessage({ defaultMessage: 'Billing' })}
        label={invoicingDetails}
        placeholder={invoicingDetails}
        textHelper={intl.formatMessage(
          { defaultMessage: '{invoicingDetails} help users recognize your business on invoices and receipts.' },
          { invoicingDetails },
        )}
      />
      <SettingSwitch
        field="chargeCardEnabled"
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Invoicing' })}
        questionOff={{
          title: intl.formatMessage({ defaultMessage: 'Disable Invoicing' }),
          text: intl.formatMessage({
            defaultMessage:
              'Plans will not be invoiced. Draft invoices remain until you issue them, and issued invoices can still be paid.',
          }),
        }}
        textHelper={intl.formatMessage({
          defaultMessage:
            'Invoice members with one-off and recurring charges. Create invoices manually or automatically with subscriptions. Collect payments automatically by connecting the payment gateway. Members can include expenses into the invoice.',
        })}
      />
      {organization.chargeCardEnabled && <SectionInvoicing />}
      <SettingSwitch
        field="taxEnabled"
        header={intl.formatMessage({ defaultMessage: 'Taxes' })}
        label={intl.formatMessage({ defaultMessage: 'Taxes' })}
        textHelper={intl.formatMessage({ defaultMessage: 'Enable taxes for prices and invoices.' })}
      />
      {organization.taxEnabled && <SectionTaxes />}
    </SettingsPage>
  );
}
