import { placeholder } from '@/ui/navigation/placeholder';

export const pages = {
  '/suite/organizations/:organizationId/shop/orders': placeholder('PageOrganizationProductOrders'),
  '/suite/organizations/:organizationId/shop/product/:productId': placeholder('PageOrganizationProductDetails'),
  '/suite/organizations/:organizationId/shop/:productCategoryId': placeholder(
    'PageOrganizationProductCategoryMain',
    {},
  ),
  '/suite/organizations/:organizationId/shop': placeholder('PageOrganizationProductsMain', {}),
};

export const modals = {
  ModalOrganizationProductApply: placeholder('ModalOrganizationProductApply'),
  ModalOrganizationProductCategoryCreate: placeholder('ModalOrganizationProductCategoryCreate'),
  ModalOrganizationProductCategoryEdit: placeholder('ModalOrganizationProductCategoryEdit'),
  ModalOrganizationProductCreate: placeholder('ModalOrganizationProductCreate'),
  ModalOrganizationProductEdit: placeholder('ModalOrganizationProductEdit'),
  ModalOrganizationProductOptionCreate: placeholder('ModalOrganizationProductOptionCreate'),
  ModalOrganizationProductOptionUpdate: placeholder('ModalOrganizationProductOptionUpdate'),
  ModalOrganizationProductOrder: placeholder('ModalOrganizationProductOrder'),
};
