import { defineMessages } from 'react-intl';
import { hasMembershipRoleBenefitsAccess } from '@/data/access/access';
import { fetchBadgeBenefitsDismiss } from '@/data/calls/badges';
import { BENEFIT_APPLICATION_TYPE_BY_EMAIL, BENEFIT_APPLICATION_TYPE_NONE, type Benefit } from '@/data/records/benefit';
import { benefitSelectors } from '@/data/selectors/catalogs';
import type { CatalogDefinition } from '@/features/catalogs/catalog';
import type { TileStyle } from '@/features/catalogs/tiles/tileStyle';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { getScreenMobileMaxWidth } from '@/ui/pages/layoutWidths';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { benefitThunks } from './api/benefits';

const largeTileStyle: TileStyle = {
  marginHorizontal: 8,
  marginVertical: 8,
  textHeight: 64,
  textPadding: { paddingHorizontal: 8, paddingVertical: 8 },
  titleStyle: fontMaterialStyles.textAppearanceTitleMedium,
};

const getFeaturedWidth = (pageWidth: number) => (pageWidth <= getScreenMobileMaxWidth() ? pageWidth - 24 : 400);

export const benefitCatalog: CatalogDefinition<Benefit> = {
  name: 'benefit',
  applicationTypes: { on: BENEFIT_APPLICATION_TYPE_BY_EMAIL, off: BENEFIT_APPLICATION_TYPE_NONE },
  selectors: benefitSelectors,
  calls: benefitThunks,
  dismissBadge: fetchBadgeBenefitsDismiss,

  hasAccess: hasMembershipRoleBenefitsAccess,
  visibilityField: 'benefitsVisibilityType',
  switchField: 'benefitsEnabled',

  links: {
    main: (organizationId) => getPageLink('/suite/organizations/:organizationId/benefits', { organizationId }),
    history: (organizationId) =>
      getPageLink('/suite/organizations/:organizationId/benefits/applications', { organizationId }),
    settings: (organizationId) =>
      getPageLink('/suite/organizations/:organizationId/settings/benefits', { organizationId }),
    category: (organizationId, benefitCategoryId) =>
      getPageLink('/suite/organizations/:organizationId/benefits/:benefitCategoryId', {
        organizationId,
        benefitCategoryId,
      }),
    item: (organizationId, benefitId) =>
      getPageLink('/suite/organizations/:organizationId/benefits/benefit/:benefitId', { organizationId, benefitId }),
  },
  openCreate: (navigation, parameters) => navigation.navigate('ModalOrganizationBenefitCreate', parameters),
  openEdit: (navigation, { organization, item }) =>
    navigation.navigate('ModalOrganizationBenefitEdit', { organization, benefit: item }),
  openCategoryCreate: (navigation, parameters) =>
    navigation.navigate('ModalOrganizationBenefitCategoryCreate', parameters),
  openCategoryEdit: (navigation, benefitCategory) =>
    navigation.navigate('ModalOrganizationBenefitCategoryEdit', { benefitCategory }),

  tiles: {
    featured: { ...largeTileStyle, marginHorizontal: 4, marginVertical: 16 },
    getFeaturedWidth,
    strip: {
      marginHorizontal: 4,
      marginVertical: 8,
      textHeight: 48,
      textPadding: { paddingHorizontal: 0, paddingVertical: 4 },
      titleStyle: fontMaterialStyles.textAppearanceBodySmall,
      isTextBelowCard: true,
    },
    getStripWidth: (pageWidth) => getFeaturedWidth(pageWidth) * 0.75,
    grid: largeTileStyle,
    getGridMaxWidth: () => getScreenMobileMaxWidth() - 16,
    gridPadding: 8,
    hasLines: true,
  },
  getTileSubtitle: ({ subtitle }) => subtitle,
  getSearchTexts: ({ description, subtitle, title }) => [description, subtitle, title],

  icons: { create: 'loyalty' },
  texts: defineMessages({
    title: { defaultMessage: 'Benefits' },
    history: { defaultMessage: 'Benefit Applications' },
    create: { defaultMessage: 'Create Benefit' },
    noCategories: {
      id: 'suite-page-organization-benefits-main-no-benefit-categories-title',
      defaultMessage: 'No Benefit Categories',
    },
    noItems: {
      id: 'suite-page-organization-benefit-category-main-no-benefits-in-category',
      defaultMessage: 'No Benefits',
    },
    emptyForAdministrators: { defaultMessage: 'Create a benefit for members to easily find and apply for it.' },
    emptyForMembers: { defaultMessage: 'Easily find and apply for benefits.' },
    categoriesFailed: {
      id: 'suite-page-organization-benefits-main-get-failure',
      defaultMessage: "Couldn't show benefit categories. Check the internet and try again.",
    },
    itemsFailed: {
      id: 'suite-page-organization-benefit-category-main-get-failure',
      defaultMessage: "Couldn't show benefits. Check the internet and try again.",
    },
    itemFailed: {
      id: 'suite-page-organization-benefit-details-get-failure',
      defaultMessage: "Couldn't show benefit. Check the internet and try again.",
    },
    categoryMissing: { defaultMessage: 'This no longer exists.' },
    itemMissing: { defaultMessage: 'The benefit does not exist or was deleted.' },
    deleteTitle: {
      id: 'alert-confirmation-organization-benefit-delete-title',
      defaultMessage: 'Delete Benefit',
    },
    deleteText: {
      id: 'alert-confirmation-organization-benefit-delete-text',
      defaultMessage: 'Are you sure you want to delete this benefit? This action is irreversible.',
    },
    newCategory: {
      id: 'suite-modal-organization-benefit-category-create-title',
      defaultMessage: 'New Benefit Category',
    },
    editCategory: {
      id: 'suite-modal-organization-benefit-category-edit-title',
      defaultMessage: 'Edit Benefit Category',
    },
    categories: { defaultMessage: 'Benefit Categories' },
    deleteCategoryTitle: { defaultMessage: 'Delete Benefit Category' },
    deleteCategoryText: {
      id: 'alert-confirmation-organization-benefit-category-delete-text',
      defaultMessage:
        'Are you sure you want to delete the category with all of its benefits? This action is irreversible.',
    },
    newItem: { id: 'suite-page-organization-benefit-create-title', defaultMessage: 'New Benefit' },
    editItem: { id: 'suite-page-organization-benefit-edit-title', defaultMessage: 'Edit Benefit' },
    titleExample: { defaultMessage: 'Title' },
    category: { id: 'suite-page-organization-benefit-create-benefit-category', defaultMessage: 'Category' },
    featured: { id: 'suite-page-organization-benefit-create-is-featured-label', defaultMessage: 'Featured' },
    featuredNote: {
      id: 'suite-page-organization-benefit-create-is-featured-desc',
      defaultMessage: 'The featured benefit will appear at the top of the Benefits page.',
    },
    application: { defaultMessage: 'Application' },
  }),
  events: {
    main: 'Benefits Opened',
    category: 'Benefit Category Opened',
    item: 'Benefit Opened',
    share: 'Benefit Share Tapped',
  },
  getIds: (organizationId, benefitId) => ({ organizationId, benefitId }),
};
