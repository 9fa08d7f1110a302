import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { useAppSelector } from '@/data/store/hooks';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { FAB } from '@/ui/fab/FAB';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { type CatalogDefinition, getCategoryRef } from '../catalog';
import { PageBodyTileGrid } from '../tiles/PageBodyTileGrid';

interface CatalogCategoryPageProps<Item extends CatalogItem> {
  catalog: CatalogDefinition<Item>;
  categoryId: string;
}

export function CatalogCategoryPage<Item extends CatalogItem>({ catalog, categoryId }: CatalogCategoryPageProps<Item>) {
  const { calls, icons, selectors, texts } = catalog;
  useTrackAmplitudePageOpenEvent(catalog.events.category);
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin, roleType } = useOrganizationContext();
  const load = useLoad(calls.getInCategory, { categoryId });
  const visible = useAppSelector((state) => selectors.selectVisible(state, organization.id));
  const category = useAppSelector((state) =>
    selectors.selectCategoriesOfOrganization(state, organization.id).find(({ id }) => id === categoryId),
  );
  const items = category && visible.filter((item) => getCategoryRef(item) === categoryId);
  const create = () => catalog.openCreate(navigation, { organization, categoryId });

  return (
    <>
      <HeaderForPages titleText={category?.title} />
      <FAB
        visible={isAdmin && Boolean(organization[catalog.switchField]) && category !== undefined}
        icon="add"
        label={intl.formatMessage(texts.create)}
        onPress={create}
      />
      <PageLoadGate
        load={load}
        record={items}
        hasAccess={catalog.hasAccess(roleType, organization)}
        notFoundText={intl.formatMessage(texts.categoryMissing)}
        notFoundReturnHref={catalog.links.main(organization.id)}
        connectionErrorText={intl.formatMessage(texts.itemsFailed)}
      >
        {(shown) =>
          shown.length > 0 ? (
            <PageBodyTileGrid catalog={catalog} items={shown} hasFloatingButton={isAdmin} />
          ) : (
            <PageBodyNoData
              title={intl.formatMessage(texts.noItems)}
              text={intl.formatMessage(isAdmin ? texts.emptyForAdministrators : texts.emptyForMembers)}
              button={
                isAdmin && (
                  <ButtonBigWrapper>
                    <ButtonBigPrimary
                      iconLeftNameAndroid={icons.createInEmptyBody}
                      label={intl.formatMessage(texts.create)}
                      onTap={create}
                    />
                  </ButtonBigWrapper>
                )
              }
            />
          )
        }
      </PageLoadGate>
    </>
  );
}
