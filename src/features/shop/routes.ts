import type { Organization } from '@/data/records/organization';
import type { Product, ProductOption } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { type ModalProps, screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/shop/orders': screen(() => import('./pages/PageOrganizationProductOrders')),
  '/suite/organizations/:organizationId/shop/product/:productId': screen(
    () => import('./pages/PageOrganizationProductDetails'),
  ),
  '/suite/organizations/:organizationId/shop/:productCategoryId': screen(
    () => import('./pages/PageOrganizationProductCategoryMain'),
    {},
  ),
  '/suite/organizations/:organizationId/shop': screen(() => import('./pages/PageOrganizationProductsMain'), {}),
};

type NewOption = ModalProps<{ organization: Organization; onSave: (option: ProductOption) => void }>;
type ChangedOption = ModalProps<NewOption['route']['params'] & { productOption: ProductOption; onDelete: () => void }>;

export const modals = {
  ModalOrganizationProductApply: screen(() => import('./modals/ModalOrganizationProductApply')),
  ModalOrganizationProductCategoryCreate: screen<ModalProps<{ organizationId: string }>>(
    () => import('./modals/ModalOrganizationProductCategory'),
  ),
  ModalOrganizationProductCategoryEdit: screen<ModalProps<{ productCategory: ProductCategory }>>(
    () => import('./modals/ModalOrganizationProductCategory'),
  ),
  ModalOrganizationProductCreate: screen<ModalProps<{ organization: Organization; categoryId?: string }>>(
    () => import('./modals/ModalOrganizationProduct'),
  ),
  ModalOrganizationProductEdit: screen<ModalProps<{ organization: Organization; service: Product }>>(
    () => import('./modals/ModalOrganizationProduct'),
  ),
  ModalOrganizationProductOptionCreate: screen<NewOption>(() => import('./modals/ModalOrganizationProductOption')),
  ModalOrganizationProductOptionUpdate: screen<ChangedOption>(() => import('./modals/ModalOrganizationProductOption')),
  ModalOrganizationProductOrder: screen(() => import('./modals/ModalOrganizationProductOrder')),
};
