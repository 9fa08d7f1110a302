import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Order } from '@/data/records/order';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { defineResponseAction, defineVoidAction } from '../defineAction';

/** Actions for benefits, and for the products of the shop, which the API calls services. */
export const benefitActions = defineCatalogActions<'benefit', Benefit, BenefitCategory>('BENEFIT');
export const productActions = defineCatalogActions<'service', Product, ProductCategory>('PRODUCT');

/** No slice stores orders. */
export const FETCH_PRODUCT_APPLY_SUCCESS = defineResponseAction<{
  serviceApplication: Order;
  paymentRequest?: PaymentRequest;
}>('FETCH_PRODUCT_APPLY_SUCCESS');

export type CatalogActions = typeof benefitActions | typeof productActions;

export type CatalogActionsOf<Name extends string, Item, Category> = ReturnType<
  typeof defineCatalogActions<Name, Item, Category>
>;

function defineCatalogActions<Name extends string, Item, Category>(type: 'BENEFIT' | 'PRODUCT') {
  type ItemResponse = Record<Name, Item>;
  type CategoryResponse = Record<`${Name}Category`, Category>;
  type CategoriesResponse = Record<`${Name}Categories`, Category[]>;
  type ItemsResponse = Record<`${Name}s`, Item[]> & CategoriesResponse;
  return {
    getInOrganization: defineResponseAction<ItemsResponse, { organizationRef: string }>(
      `FETCH_${type}S_IN_ORGANIZATION_GET_SUCCESS`,
    ),
    getInCategory: defineResponseAction<ItemsResponse, { categoryId: string }>(
      `FETCH_${type}S_IN_CATEGORY_GET_SUCCESS`,
    ),
    get: defineResponseAction<ItemResponse & CategoryResponse>(`FETCH_${type}_GET_SUCCESS`),
    create: defineResponseAction<ItemResponse>(`FETCH_${type}_CREATE_SUCCESS`),
    update: defineResponseAction<ItemResponse>(`FETCH_${type}_UPDATE_SUCCESS`),
    delete: defineVoidAction<{ id: string }>(`FETCH_${type}_DELETE_SUCCESS`),
    categoriesGet: defineResponseAction<CategoriesResponse, { organizationRef: string }>(
      `FETCH_${type}_CATEGORIES_GET_SUCCESS`,
    ),
    categoryCreate: defineResponseAction<CategoryResponse>(`FETCH_${type}_CATEGORY_CREATE_SUCCESS`),
    categoryUpdate: defineResponseAction<CategoryResponse>(`FETCH_${type}_CATEGORY_UPDATE_SUCCESS`),
    categoryDelete: defineVoidAction<{ categoryId: string }>(`FETCH_${type}_CATEGORY_DELETE_SUCCESS`),
  };
}
