import { useIntl } from 'react-intl';
import { SectionCategories } from '@/features/catalogs/sections/SectionCategories';
import { shopCatalog } from '@/features/shop/shopCatalog';
import { SettingsPage } from '../sections/SettingsPage';

export default function PageOrganizationSettingsShop() {
  const intl = useIntl();
  return (
    <SettingsPage
      title={intl.formatMessage({ defaultMessage: 'Shop' })}
      feature={{
        field: 'servicesEnabled',
        iconLeftNameAndroid: 'work-outline',
        textHelper: intl.formatMessage({ defaultMessage: 'Users can discover and purchase products.' }),
      }}
    >
      <SectionCategories catalog={shopCatalog} />
    </SettingsPage>
  );
}
