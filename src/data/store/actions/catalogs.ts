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

type WithNamedMember<Name extends string, Value> = { [_ in Name]: Value };

function defineCatalogActions<Name extends string, Item, Category>(type: 'BENEFIT' | 'PRODUCT') {
  type ItemAnswer = WithNamedMember<Name, Item>;
  type CategoryAnswer = WithNamedMember<`${Name}Category`, Category>;
  type CategoriesAnswer = WithNamedMember<`${Name}Categories`, Category[]>;
  type ItemsAnswer = WithNamedMember<`${Name}s`, Item[]> & CategoriesAnswer;
  return {
    getInOrganization: defineResponseAction<ItemsAnswer, { organizationRef: string }>(
      `FETCH_${type}S_IN_ORGANIZATION_GET_SUCCESS`,
    ),
    getInCategory: defineResponseAction<ItemsAnswer, { categoryId: string }>(`FETCH_${type}S_IN_CATEGORY_GET_SUCCESS`),
    get: defineResponseAction<ItemAnswer & CategoryAnswer>(`FETCH_${type}_GET_SUCCESS`),
    create: defineResponseAction<ItemAnswer>(`FETCH_${type}_CREATE_SUCCESS`),
    update: defineResponseAction<ItemAnswer>(`FETCH_${type}_UPDATE_SUCCESS`),
    delete: defineVoidAction<{ id: string }>(`FETCH_${type}_DELETE_SUCCESS`),
    categoriesGet: defineResponseAction<CategoriesAnswer, { organizationRef: string }>(
      `FETCH_${type}_CATEGORIES_GET_SUCCESS`,
    ),
    categoryCreate: defineResponseAction<CategoryAnswer>(`FETCH_${type}_CATEGORY_CREATE_SUCCESS`),
    categoryUpdate: defineResponseAction<CategoryAnswer>(`FETCH_${type}_CATEGORY_UPDATE_SUCCESS`),
    categoryDelete: defineVoidAction<{ categoryId: string }>(`FETCH_${type}_CATEGORY_DELETE_SUCCESS`),
  };
}
