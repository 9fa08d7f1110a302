import type { Organization } from '@/data/records/organization';
import type { Product, ProductOption } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/shop/orders': createScreen(
    () => import('./pages/PageOrganizationProductOrders'),
  ),
  '/suite/organizations/:organizationId/shop/product/:productId': createScreen(
    () => import('./pages/PageOrganizationProductDetails'),
  ),
  '/suite/organizations/:organizationId/shop/:productCategoryId': createScreen(
    () => import('./pages/PageOrganizationProductCategoryMain'),
    {},
  ),
  '/suite/organizations/:organizationId/shop': createScreen(() => import('./pages/PageOrganizationProductsMain'), {}),
};

type NewOptionModalProps = ModalProps<{ organization: Organization; onSave: (option: ProductOption) => void }>;
type EditOptionModalProps = ModalProps<
  NewOptionModalProps['route']['params'] & { productOption: ProductOption; onDelete: () => void }
>;

export const modals = {
  ModalOrganizationProductApply: createScreen(() => import('./modals/ModalOrganizationProductApply')),
  ModalOrganizationProductCategoryCreate: createScreen<ModalProps<{ organizationId: string }>>(
    () => import('./modals/ModalOrganizationProductCategory'),
  ),
  ModalOrganizationProductCategoryEdit: createScreen<ModalProps<{ productCategory: ProductCategory }>>(
    () => import('./modals/ModalOrganizationProductCategory'),
  ),
  ModalOrganizationProductCreate: createScreen<ModalProps<{ organization: Organization; categoryId?: string }>>(
    () => import('./modals/ModalOrganizationProduct'),
  ),
  ModalOrganizationProductEdit: createScreen<ModalProps<{ organization: Organization; service: Product }>>(
    () => import('./modals/ModalOrganizationProduct'),
  ),
  ModalOrganizationProductOptionCreate: createScreen<NewOptionModalProps>(
    () => import('./modals/ModalOrganizationProductOption'),
  ),
  ModalOrganizationProductOptionUpdate: createScreen<EditOptionModalProps>(
    () => import('./modals/ModalOrganizationProductOption'),
  ),
  ModalOrganizationProductOrder: createScreen(() => import('./modals/ModalOrganizationProductOrder')),
};
