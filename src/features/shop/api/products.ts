import { EXCEPTION_SERVICE_NOT_FOUND } from '@/data/api/exceptions';
import { createCatalogThunks } from '@/data/calls/createCatalogThunks';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { productActions } from '@/data/store/actions/catalogs';

/** The API calls products "services". */
export const productThunks = createCatalogThunks<'service', Product, ProductCategory>(
  {
    name: 'service',
    itemsPath: '/services/v1.0',
    categoriesPath: '/service_categories/v1.0',
    goneType: EXCEPTION_SERVICE_NOT_FOUND,
  },
  productActions,
);

export const {
  getInOrganization: fetchProductsByOrganizationRefGet,
  getInCategory: fetchProductsByCategoryRefGet,
  get: fetchProductGet,
  create: fetchProductCreate,
  update: fetchProductUpdate,
  delete: fetchProductDelete,
  getTranslation: fetchProductTranslation,
  getUploadTarget: fetchProductImageUploadPresignedUrl,
  getCategories: fetchProductCategoriesGet,
  createCategory: fetchProductCategoryCreate,
  updateCategory: fetchProductCategoryUpdate,
  deleteCategory: fetchProductCategoryDelete,
} = productThunks;
