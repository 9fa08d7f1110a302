import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClearBadges } from '@/data/hooks/useClearBadges';
import { useLoad } from '@/data/hooks/useLoad';
import { useObservable } from '@/data/hooks/useObservable';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppSelector } from '@/data/store/hooks';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FlatListSafeArea } from '@/ui/pages/FlatListSafeArea';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { type CatalogDefinition, getCategoryRef } from '../catalog';
import { CatalogSearchResults } from '../sections/CatalogSearchResults';
import { SectionCategory } from '../sections/SectionCategory';
import { SectionFeatured } from '../sections/SectionFeatured';
import { TILES_FAB_CLEARANCE } from '../tiles/PageBodyTileGrid';

interface CatalogPageProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  /** Search text from the URL. If it is set, the results replace the categories. */
  search?: string;
}

/** The main page of a catalog: the featured items, and a horizontal list for each category. */
export function CatalogPage<Item extends CatalogItem>({ catalog, search }: CatalogPageProps<Item>) {
  const { calls, icons, links, selectors, texts } = catalog;
  useTrackAmplitudePageOpenEvent(catalog.events.main);
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType } = useOrganizationContext();
  const organizationId = organization.id;
  const canEdit = isAdmin && Boolean(organization[catalog.switchField]);

  const load = useLoad(calls.getInOrganization, { organizationId });
  const observedLoad = useObservable(load);
  useClearBadges(catalog.dismissBadge, { organizationId }, load);
  const items = useAppSelector((state) => selectors.selectVisible(state, organizationId));
  const allCategories = useAppSelector((state) => selectors.selectCategoriesOfOrganization(state, organizationId));
  const filledCategories = new Set(items.map(getCategoryRef));
  const categories = allCategories.filter(({ id }) => isAdmin || filledCategories.has(id));

  const create = (categoryId?: string) => catalog.openCreate(navigation, { organization, categoryId });
  const buttons: HeaderButton[] = [
    {
      icon: 'search',
      label: intl.formatMessage({ defaultMessage: 'Search' }),
      onTap: () =>
        navigation.navigate('ModalSearchAndroid', {
          organizationId,
          load: observedLoad,
          render: ({ searchValue }) => <CatalogSearchResults catalog={catalog} search={searchValue} />,
        }),
    },
    { icon: 'list', label: intl.formatMessage(texts.history), href: links.history(organizationId) },
  ];

  const renderBody = () => {
    if (!isStringTrimmedEmpty(search)) return <CatalogSearchResults catalog={catalog} search={search} />;
    if (categories.length > 0)
      return (
        <FlatListSafeArea
          data={categories}
          ListHeaderComponent={<SectionFeatured catalog={catalog} items={items} />}
          contentContainerStyle={{ paddingBottom: isAdmin ? TILES_FAB_CLEARANCE : 8 }}
          renderRow={({ item: category }) => (
            <SectionCategory
              catalog={catalog}
              category={category}
              items={items}
              load={load}
              onCreateTap={isAdmin ? () => create(category.id) : undefined}
            />
          )}
        />
      );
    if (!isAdmin)
      return (
        <PageBodyNoData title={intl.formatMessage(texts.noItems)} text={intl.formatMessage(texts.emptyForMembers)} />
      );
    return (
      <PageBodyNoData
        title={intl.formatMessage(texts.noCategories)}
        text={intl.formatMessage(texts.emptyForAdministrators)}
        button={
          <ButtonBigWrapper>
            <ButtonBigPrimary
              label={intl.formatMessage({ defaultMessage: 'Open Settings' })}
              href={links.settings(organizationId)}
            />
          </ButtonBigWrapper>
        }
      />
    );
  };

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(texts.title)} rightButtons={canEdit ? buttons : []} />
      <FAB
        visible={canEdit}
        icon="add"
        label={intl.formatMessage(texts.create)}
        actions={[
          {
            icon: icons.create,
            label: intl.formatMessage(texts.create),
            onPress: () => create(),
            isDisabled: categories.length === 0,
          },
        ]}
      />
      <PageLoadGate
        load={load}
        record={categories}
        hasAccess={catalog.hasAccess(roleType, organization)}
        connectionErrorText={intl.formatMessage(texts.categoriesFailed)}
      >
        {renderBody}
      </PageLoadGate>
    </>
  );
}
