import type { IntlShape, MessageDescriptor } from 'react-intl';
import type { hasMembershipRoleShopAccess } from '@/data/access/access';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import type { EditArgs } from '@/data/api/createEditThunk';
import type { CreateArgs } from '@/data/api/createNewRecordThunk';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Organization } from '@/data/records/organization';
import type { Translation } from '@/data/records/translation';
import type { CatalogCategory, CatalogItem, CatalogSelectors } from '@/data/selectors/catalogs';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { TileStyle } from './tiles/tileStyle';

/**
 * What a location offers by category: the benefits and the products of its shop are two tables of this kind, and
 * everything in this folder draws either of them.
 */
export interface CatalogDefinition<Item extends CatalogItem> {
  /** What the members of the server's answers and records begin with. */
  name: 'benefit' | 'service';
  /** What records say that can be applied for, or ordered, and what the others say. */
  applicationTypes: { on: Item['applicationType']; off: Item['applicationType'] };
  selectors: CatalogSelectors<Item>;
  calls: CatalogThunks<Item>;
  /** The viewer has seen what is new. */
  dismissBadge: CatalogThunk<{ organizationId: string }>;

  hasAccess: typeof hasMembershipRoleShopAccess;
  /** Who may see the whole of it at a location. */
  visibilityField: 'benefitsVisibilityType' | 'servicesVisibilityType';
  /** Turns the whole of it on and off at a location. */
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
  /** By these texts an item is found. */
  getSearchTexts: (item: Item) => (string | undefined)[];

  icons: { create: MaterialIconName; createInEmptyBody?: MaterialIconName };
  texts: CatalogTexts;
  /** As product analytics know them, and the ids by which they know an item. */
  events: Record<'main' | 'category' | 'item' | 'share', string>;
  getIds: (organizationId: string, id: string) => Record<string, string>;
}

type CatalogThunk<Args> = ThunkCreator<Args, unknown>;

/** What `createCatalogThunks` gives, as far as both kinds have it in common. */
interface CatalogThunks<Item> {
  getInOrganization: CatalogThunk<{ organizationId: string }>;
  getInCategory: CatalogThunk<{ categoryId: string }>;
  get: CatalogThunk<{ id: string }>;
  create: ThunkCreator<CreateArgs<Partial<Item>>, { payload: object }>;
  change: ThunkCreator<{ id: string } & EditArgs<Item>, { payload: object }>;
  delete: CatalogThunk<{ id: string }>;
  getTranslation: (question: { id: string; locale: string }) => Promise<Translation>;
  getUploadTarget: FetchUploadTarget;
  getCategories: CatalogThunk<{ organizationId: string }>;
  createCategory: CatalogThunk<CreateArgs<Partial<CatalogCategory>>>;
  changeCategory: CatalogThunk<{ id: string; organizationId: string } & EditArgs<CatalogCategory>>;
  deleteCategory: CatalogThunk<{ categoryId: string }>;
}

/** How the items look in lists. Widths are those of tiles with their margins. */
export interface CatalogTileStyles {
  featured: TileStyle;
  getFeaturedWidth: (pageWidth: number) => number;
  /** In the strip of a category. */
  strip: TileStyle;
  getStripWidth: (pageWidth: number) => number;
  grid: TileStyle;
  getGridMaxWidth: (pageWidth: number) => number;
  /** Left and right of a grid. */
  gridPadding: number;
  /** Draws lines between the categories. */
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
  /** For signed-in viewers to whom the location doesn't open it, in place of the usual words. */
  closed?: MessageDescriptor;
};

/** The category that an item is in, as its record names it. */
export const getCategoryRef = (item: CatalogItem) =>
  'serviceCategoryRef' in item ? item.serviceCategoryRef : item.benefitCategoryRef;
