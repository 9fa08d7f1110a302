import type { IntlShape, MessageDescriptor } from 'react-intl';
import type { hasMembershipRoleShopAccess } from '@/data/access/access';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import type { EditArgs } from '@/data/api/createEditThunk';
import type { NewRecordArgs } from '@/data/api/createNewRecordThunk';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Organization } from '@/data/records/organization';
import type { Translation } from '@/data/records/translation';
import type { CatalogCategory, CatalogItem, CatalogSelectors } from '@/data/selectors/catalogs';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { TileStyle } from './tiles/tileStyle';

/**
 * Defines how the components in this folder show and edit one type of items in categories. There are two catalogs:
 * benefits, and the products of the shop.
 */
export interface CatalogDefinition<Item extends CatalogItem> {
  /** Prefix of the field names in responses and records, such as `serviceCategoryRef`. */
  name: 'benefit' | 'service';
  /** Values of `applicationType` for items that users can apply for or order (`on`), and for all others (`off`). */
  applicationTypes: { on: Item['applicationType']; off: Item['applicationType'] };
  selectors: CatalogSelectors<Item>;
  calls: CatalogThunks<Item>;
  /** Removes the badge for new items. */
  dismissBadge: CatalogThunk<{ organizationId: string }>;

  hasAccess: typeof hasMembershipRoleShopAccess;
  /** The location's setting for who can see the catalog. */
  visibilityField: 'benefitsVisibilityType' | 'servicesVisibilityType';
  /** The location's setting that enables the catalog. */
  switchField: 'benefitsEnabled' | 'servicesEnabled';

  links: Record<'main' | 'history' | 'settings', (organizationId: string) => string> &
    Record<'category' | 'item', (organizationId: string, id: string) => string>;
  openCreate: (navigation: Navigation, parameters: { organization: Organization; categoryId?: string }) => void;
  openEdit: (navigation: Navigation, parameters: { organization: Organization; item: Item }) => void;

  openCategoryCreate: (navigation: Navigation, parameters: { organizationId: string }) => void;
  openCategoryEdit: (navigation: Navigation, category: CatalogCategory) => void;

  tiles: CatalogTileStyles;
  getTileSubtitle: (
    item: Item,
    viewed: Pick<OrganizationContextValue, 'organization' | 'roleType'> & { intl: IntlShape },
  ) => string | undefined;
  /** Returns the texts that the search covers. */
  getSearchTexts: (item: Item) => (string | undefined)[];

  icons: { create: MaterialIconName; createInEmptyBody?: MaterialIconName };
  texts: CatalogTexts;
  /** Names of analytics events, and the properties that identify an item in them. */
  events: Record<'main' | 'category' | 'item' | 'share', string>;
  getIds: (organizationId: string, id: string) => Record<string, string>;
}

type CatalogThunk<Args> = ThunkCreator<Args, unknown>;

/** The functions that `createCatalogThunks` returns, with the types that both catalogs have in common. */
interface CatalogThunks<Item> {
  getInOrganization: CatalogThunk<{ organizationId: string }>;
  getInCategory: CatalogThunk<{ categoryId: string }>;
  get: CatalogThunk<{ id: string }>;
  create: ThunkCreator<NewRecordArgs<Partial<Item>>, { payload: object }>;
  edit: ThunkCreator<{ id: string } & EditArgs<Item>, { payload: object }>;
  delete: CatalogThunk<{ id: string }>;
  getTranslation: (args: { id: string; locale: string }) => Promise<Translation>;
  getUploadTarget: FetchUploadTarget;
  getCategories: CatalogThunk<{ organizationId: string }>;
  createCategory: ThunkCreator<NewRecordArgs<Partial<CatalogCategory>>, object>;
  editCategory: ThunkCreator<{ id: string; organizationId: string } & EditArgs<CatalogCategory>, object>;
  deleteCategory: CatalogThunk<{ categoryId: string }>;
}

/** Styles of the tiles. All widths include the margins of a tile. */
export interface CatalogTileStyles {
  featured: TileStyle;
  getFeaturedWidth: (pageWidth: number) => number;
  /** Tiles in the horizontal list of a category. */
  strip: TileStyle;
  getStripWidth: (pageWidth: number) => number;
  grid: TileStyle;
  getGridMaxWidth: (pageWidth: number) => number;
  /** Horizontal padding of a grid. */
  gridPadding: number;
  /** Whether there are lines between the categories. */
  hasLines: boolean;
}

type CatalogTexts = Record<
  | 'title'
  | 'history'
  | 'create'
  | 'noCategories'
  | 'noItems'
  | 'emptyForAdministrators'
  | 'emptyForMembers'
  | 'categoriesFailed'
  | 'itemsFailed'
  | 'itemFailed'
  | 'categoryMissing'
  | 'itemMissing'
  | 'deleteTitle'
  | 'deleteText'
  | 'categories'
  | 'newCategory'
  | 'editCategory'
  | 'deleteCategoryTitle'
  | 'deleteCategoryText'
  | 'newItem'
  | 'editItem'
  | 'titleExample'
  | 'category'
  | 'featured'
  | 'featuredNote'
  | 'application',
  MessageDescriptor
> & {
  /** Shown to signed-in users who can't see the catalog, instead of the standard message. */
  closed?: MessageDescriptor;
};

/** Returns the id of an item's category. The name of the field depends on the catalog. */
export const getCategoryRef = (item: CatalogItem) =>
  'serviceCategoryRef' in item ? item.serviceCategoryRef : item.benefitCategoryRef;
