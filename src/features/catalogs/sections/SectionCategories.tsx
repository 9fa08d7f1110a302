import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';
import type { CatalogDefinition } from '../catalog';

/** The list of categories in the settings of a location, where administrators create, rename and delete them. */
export function SectionCategories<Item extends CatalogItem>({ catalog }: { catalog: CatalogDefinition<Item> }) {
  const { calls, selectors, texts } = catalog;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;
  const load = useLoad(calls.getCategories, { organizationId });
  const categories = useAppSelector((state) => selectors.selectCategoriesOfOrganization(state, organizationId));

  return (
    <SectionRecords
      header={intl.formatMessage(texts.categories)}
      records={categories}
      load={load}
      getLabel={({ title }) => title}
      labelAdd={intl.formatMessage({ defaultMessage: 'Create' })}
      onAdd={() => catalog.openCategoryCreate(navigation, { organizationId })}
      onEdit={(category) => catalog.openCategoryEdit(navigation, category)}
      deletion={{
        title: intl.formatMessage(texts.deleteCategoryTitle),
        text: intl.formatMessage(texts.deleteCategoryText),
        remove: ({ id }) => dispatch(calls.deleteCategory({ categoryId: id })),
      }}
    />
  );
}
