import { useIntl } from 'react-intl';
import { isTaxRateValid } from '@/data/forms/validation';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import { useAutosaveSettings } from './useAutosaveSettings';
import { useSettingNumber } from './useSettingField';

/** Sets the tax rate of a location, and whether its prices include the tax. */
export function SectionTaxes() {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const optionsLabel = intl.formatMessage({ defaultMessage: 'Tax Options' });
  const change = useAutosaveSettings(optionsLabel);
  const rateLabel = intl.formatMessage({ defaultMessage: 'Tax Rate' });
  const taxRate = useSettingNumber('taxRate', rateLabel, isTaxRateValid);

  return (
    <>
      <SectionGroupInput
        {...taxRate}
        type="rate"
        returnKeyType="done"
        label={rateLabel}
        placeholder={rateLabel}
        textHelper={intl.formatMessage({ defaultMessage: 'The tax rate applies to all prices and invoices.' })}
      />
      <SectionGroupSelect
        modeAndroid="dialog"
        label={optionsLabel}
        items={[
          { key: INCLUSIVE, value: INCLUSIVE, label: intl.formatMessage({ defaultMessage: 'Inclusive' }) },
          { key: EXCLUSIVE, value: EXCLUSIVE, label: intl.formatMessage({ defaultMessage: 'Exclusive' }) },
        ]}
        selected={organization.taxIsInclusive ? INCLUSIVE : EXCLUSIVE}
        onChange={(option) => change({ taxIsInclusive: option === INCLUSIVE })}
        textHelper={
          organization.taxIsInclusive
            ? intl.formatMessage({ defaultMessage: 'Inclusive tax is part of the price.' })
            : intl.formatMessage({ defaultMessage: 'Exclusive tax is applied on top of the price.' })
        }
      />
    </>
  );
}

const INCLUSIVE = 'TAX_INCLUSIVE_VALUE';
const EXCLUSIVE = 'TAX_EXCLUSIVE_VALUE';
