import { defineMessages } from 'react-intl';
import { hasMembershipInNetwork, hasMembershipRoleShopAccess } from '@/data/access/access';
import { fetchBadgeProductsDismiss } from '@/data/calls/badges';
import {
  type Product,
  SERVICE_APPLICATION_TYPE_BY_PURCHASE,
  SERVICE_APPLICATION_TYPE_NONE,
} from '@/data/records/product';
import { productSelectors } from '@/data/selectors/catalogs';
import type { CatalogDefinition } from '@/features/catalogs/catalog';
import type { TileStyle } from '@/features/catalogs/tiles/tileStyle';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { getScreenMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { productThunks } from './api/products';
import { getProductPricesValue } from './rules/optionPrices';

const smallTileStyle: TileStyle = {
  marginHorizontal: 4,
  marginVertical: 4,
  textPadding: { paddingHorizontal: 4, paddingVertical: 4 },
  titleStyle: fontMaterialStyles.textAppearanceBodySmall,
  isCentered: true,
};

const isPhoneWidth = (pageWidth: number) => pageWidth <= getScreenMobileMaxWidth();

/** On phones, two tiles fill the width of the screen. */
const getProductSmallWidth = (pageWidth: number) => (isPhoneWidth(pageWidth) ? (pageWidth - 24) / 2 : 200);

export const shopCatalog: CatalogDefinition<Product> = {
  name: 'service',
  applicationTypes: { on: SERVICE_APPLICATION_TYPE_BY_PURCHASE, off: SERVICE_APPLICATION_TYPE_NONE },
  selectors: productSelectors,
  calls: productThunks,
  dismissBadge: fetchBadgeProductsDismiss,

  hasAccess: hasMembershipRoleShopAccess,
  visibilityField: 'servicesVisibilityType',
  switchField: 'servicesEnabled',

  links: {
    main: (organizationId) => getPageLink('/suite/organizations/:organizationId/shop', { organizationId }),
    history: (organizationId) => getPageLink('/suite/organizations/:organizationId/shop/orders', { organizationId }),
    settings: (organizationId) => getPageLink('/suite/organizations/:organizationId/settings/shop', { organizationId }),
    category: (organizationId, productCategoryId) =>
      getPageLink('/suite/organizations/:organizationId/shop/:productCategoryId', {
        organizationId,
        productCategoryId,
      }),
    item: (organizationId, productId) =>
      getPageLink('/suite/organizations/:organizationId/shop/product/:productId', { organizationId, productId }),
  },
  openCreate: (navigation, parameters) => navigation.navigate('ModalOrganizationProductCreate', parameters),
  openEdit: (navigation, { organization, item }) =>
    navigation.navigate('ModalOrganizationProductEdit', { organization, service: item }),
  openCategoryCreate: (navigation, parameters) =>
    navigation.navigate('ModalOrganizationProductCategoryCreate', parameters),
  openCategoryEdit: (navigation, productCategory) =>
    navigation.navigate('ModalOrganizationProductCategoryEdit', { productCategory }),

  tiles: {
    featured: { ...smallTileStyle, marginVertical: 8, titleStyle: fontMaterialStyles.textAppearanceTitleMedium },
    getFeaturedWidth: (pageWidth) => (isPhoneWidth(pageWidth) ? (pageWidth - 24) * 0.7 : 280),
    strip: smallTileStyle,
    getStripWidth: getProductSmallWidth,
    grid: smallTileStyle,
    getGridMaxWidth: getProductSmallWidth,
    gridPadding: 12,
    hasLines: false,
  },
  getTileSubtitle: ({ options }, { intl, organization, roleType }) =>
    getProductPricesValue({
      intl,
      organization,
      productOptions: options,
      userHasMembershipInNetwork: hasMembershipInNetwork(roleType),
    }),
  getSearchTexts: ({ description, title }) => [description, title],

  icons: { create: 'work-outline', createInEmptyBody: 'add' },
  texts: defineMessages({
    title: { defaultMessage: 'Shop' },
    history: { defaultMessage: 'Orders' },
    create: { defaultMessage: 'Add Product' },
    noCategories: { defaultMessage: 'No Product Categories' },
    noItems: { defaultMessage: 'No Products' },
    emptyForAdministrators: { defaultMessage: 'Add a product for members to easily find and buy it.' },
    emptyForMembers: { defaultMessage: 'Easily find and buy products.' },
    categoriesFailed: { defaultMessage: "Couldn't show product categories. Check the internet and try again." },
    itemsFailed: { defaultMessage: "Couldn't show products. Check the internet and try again." },
    itemFailed: { defaultMessage: "Couldn't show product. Check the internet and try again." },
    categoryMissing: { defaultMessage: 'This no longer exists.' },
    itemMissing: { defaultMessage: 'The product does not exist or was deleted.' },
    closed: { defaultMessage: 'There is no product to display.' },
    deleteTitle: { defaultMessage: 'Delete Product' },
    deleteText: {
      defaultMessage: 'Are you sure you want to delete this product? This action is irreversible.',
    },
    newCategory: { defaultMessage: 'New Product Category' },
    editCategory: { defaultMessage: 'Edit Product Category' },
    categories: { defaultMessage: 'Product Categories' },
    deleteCategoryTitle: { defaultMessage: 'Delete Product Category' },
    deleteCategoryText: {
      defaultMessage:
        'Are you sure you want to delete the category with all of its products? This action is irreversible.',
    },
    newItem: { defaultMessage: 'New Product' },
    editItem: { defaultMessage: 'Edit Product' },
    titleExample: { defaultMessage: 'Hoodie, Coffee or Salad' },
    category: { id: 'suite-page-organization-service-create-service-category', defaultMessage: 'Category' },
    featured: { id: 'suite-page-organization-service-create-is-featured-label', defaultMessage: 'Featured' },
    featuredNote: { defaultMessage: 'The featured product will appear at the top of the Shop page.' },
    application: { defaultMessage: 'Order' },
  }),
  events: {
    main: 'Shop Opened',
    category: 'Shop Category Opened',
    item: 'Shop Product Opened',
    share: 'Shop Product Share Tapped',
  },
  getIds: (organizationId, productId) => ({ organizationId, productId }),
};
