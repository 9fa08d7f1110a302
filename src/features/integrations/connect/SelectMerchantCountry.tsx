import { useIntl } from 'react-intl';
import { SectionGroupSelect } from '@/ui/inputs/SectionGroupSelect';
import type { CredentialsForm } from './FormCredentials';

/** Selects the country in which the Freedom Pay merchant is registered. */
export function SelectMerchantCountry({ form }: { form: CredentialsForm }) {
  const intl = useIntl();
  const countries = {
    kz: intl.formatMessage({ defaultMessage: 'Kazakhstan' }),
    kg: intl.formatMessage({ defaultMessage: 'Kyrgyzstan' }),
    uz: intl.formatMessage({ defaultMessage: 'Uzbekistan' }),
  };
  return (
    <SectionGroupSelect
      {...form.getSelectProps('countryType')}
      iconLeftNameAndroid="update"
      label={intl.formatMessage({ defaultMessage: 'Merchant Country' })}
      textHelper={intl.formatMessage({ defaultMessage: 'Country where merchant is registered.' })}
      items={Object.entries(countries).map(([value, label]) => ({ key: value, value, label }))}
    />
  );
}
