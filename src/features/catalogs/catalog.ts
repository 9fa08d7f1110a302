import type { IntlShape, MessageDescriptor } from 'react-intl';
import type { StoreCall } from '@/data/api/storeCall';
import type { Change } from '@/data/api/storeChange';
import type { Creation } from '@/data/api/storeCreate';
import type { FetchUploadTarget } from '@/data/api/uploadMedia';
import type { hasMembershipRoleShopAccess } from '@/data/helpers/access';
import type { Place } from '@/data/hooks/place';
import type { Organization } from '@/data/records/organization';
import type { Translation } from '@/data/records/translation';
import type { CatalogCategory, CatalogItem, CatalogSelectors } from '@/data/selectors/catalogs';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { TileLook } from './tiles/tileLook';

/**
 * What a location offers by category: the benefits and the products of its shop are two tables of this kind, and
 * everything in this folder draws either of them.
 */
export interface Catalog<Item extends CatalogItem> {
  /** What the members of the server's answers and records begin with. */
  name: 'benefit' | 'service';
  /** What records say that can be applied for, or ordered, and what the others say. */
  applicationTypes: { on: Item['applicationType']; off: Item['applicationType'] };
  selectors: CatalogSelectors<Item>;
  calls: CatalogCalls<Item>;
  /** The viewer has seen what is new. */
  dismissBadge: Call<{ organizationId: string }>;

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

  tiles: CatalogTiles;
  getTileSubtitle: (
    item: Item,
    viewed: Pick<Place, 'organization' | 'roleType'> & { intl: IntlShape },
  ) => string | undefined;
  /** By these texts an item is found. */
  getSearchTexts: (item: Item) => (string | undefined)[];

  icons: { create: MaterialIconName; createInEmptyBody?: MaterialIconName };
  texts: CatalogTexts;
  /** As product analytics know them, and the ids by which they know an item. */
  events: Record<'main' | 'category' | 'item' | 'share', string>;
  getIds: (organizationId: string, id: string) => Record<string, string>;
}

type Call<Args> = StoreCall<Args, unknown>;

/** What `createCatalogCalls` gives, as far as both kinds have it in common. */
interface CatalogCalls<Item> {
  getInOrganization: Call<{ organizationId: string }>;
  getInCategory: Call<{ categoryId: string }>;
  get: Call<{ id: string }>;
  create: StoreCall<Creation<Partial<Item>>, { payload: object }>;
  change: StoreCall<{ id: string } & Change<Item>, { payload: object }>;
  delete: Call<{ id: string }>;
  getTranslation: (question: { id: string; locale: string }) => Promise<Translation>;
  getUploadTarget: FetchUploadTarget;
  getCategories: Call<{ organizationId: string }>;
  createCategory: Call<Creation<Partial<CatalogCategory>>>;
  changeCategory: Call<{ id: string; organizationId: string } & Change<CatalogCategory>>;
  deleteCategory: Call<{ categoryId: string }>;
}

/** How the items look in lists. Widths are those of tiles with their margins. */
export interface CatalogTiles {
  featured: TileLook;
  getFeaturedWidth: (pageWidth: number) => number;
  /** In the strip of a category. */
  strip: TileLook;
  getStripWidth: (pageWidth: number) => number;
  grid: TileLook;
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
