import { EXCEPTION_BENEFIT_NOT_FOUND } from '@/data/api/exceptions';
import { createCatalogThunks } from '@/data/calls/createCatalogThunks';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import { benefitActions } from '@/data/store/actions/catalogs';

export const benefitThunks = createCatalogThunks<'benefit', Benefit, BenefitCategory>(
  {
    name: 'benefit',
    itemsPath: '/benefits/v1.0',
    categoriesPath: '/benefits/v1.0/categories',
    goneType: EXCEPTION_BENEFIT_NOT_FOUND,
  },
  benefitActions,
);

export const {
  getInOrganization: fetchBenefitsByOrganizationRefGet,
  getInCategory: fetchBenefitsByCategoryRefGet,
  get: fetchBenefitGet,
  create: fetchBenefitCreate,
  update: fetchBenefitUpdate,
  delete: fetchBenefitDelete,
  getTranslation: fetchBenefitTranslation,
  getUploadTarget: fetchBenefitImageUploadPresignedUrl,
  getCategories: fetchBenefitCategoriesGet,
  createCategory: fetchBenefitCategoryCreate,
  updateCategory: fetchBenefitCategoryUpdate,
  deleteCategory: fetchBenefitCategoryDelete,
} = benefitThunks;
