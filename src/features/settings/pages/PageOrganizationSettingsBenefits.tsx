import { useIntl } from 'react-intl';
import { benefitCatalog } from '@/features/benefits/benefitCatalog';
import { SectionCategories } from '@/features/catalogs/sections/SectionCategories';
import { SettingsPage } from '../sections/SettingsPage';

export default function PageOrganizationSettingsBenefits() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Benefits' })}
      feature={{
        field: 'benefitsEnabled',
        iconLeftNameAndroid: 'loyalty',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can discover and apply for benefits.' }),
      }}
    >
      <SectionCategories catalog={benefitCatalog} />
    </SettingsPage>
  );
}
