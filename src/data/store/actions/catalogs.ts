import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Order } from '@/data/records/order';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { defineAnswer, defineDone } from '../defineAction';

/** What locations offer by category: benefits, and the products of the shop, which the server calls services. */
export const benefitActions = defineCatalogActions<'benefit', Benefit, BenefitCategory>('BENEFIT');
export const productActions = defineCatalogActions<'service', Product, ProductCategory>('PRODUCT');

/** No slice keeps orders. */
export const FETCH_PRODUCT_APPLY_SUCCESS = defineAnswer<{ serviceApplication: Order; paymentRequest?: PaymentRequest }>(
  'FETCH_PRODUCT_APPLY_SUCCESS',
);

export type CatalogActions = typeof benefitActions | typeof productActions;

export type CatalogActionsOf<Name extends string, Item, Category> = ReturnType<
  typeof defineCatalogActions<Name, Item, Category>
>;

type Named<Name extends string, Value> = { [_ in Name]: Value };

function defineCatalogActions<Name extends string, Item, Category>(type: 'BENEFIT' | 'PRODUCT') {
  type ItemAnswer = Named<Name, Item>;
  type CategoryAnswer = Named<`${Name}Category`, Category>;
  type CategoriesAnswer = Named<`${Name}Categories`, Category[]>;
  type ItemsAnswer = Named<`${Name}s`, Item[]> & CategoriesAnswer;
  return {
    getInOrganization: defineAnswer<ItemsAnswer, { organizationRef: string }>(
      `FETCH_${type}S_IN_ORGANIZATION_GET_SUCCESS`,
    ),
    getInCategory: defineAnswer<ItemsAnswer, { categoryId: string }>(`FETCH_${type}S_IN_CATEGORY_GET_SUCCESS`),
    get: defineAnswer<ItemAnswer & CategoryAnswer>(`FETCH_${type}_GET_SUCCESS`),
    create: defineAnswer<ItemAnswer>(`FETCH_${type}_CREATE_SUCCESS`),
    update: defineAnswer<ItemAnswer>(`FETCH_${type}_UPDATE_SUCCESS`),
    delete: defineDone<{ id: string }>(`FETCH_${type}_DELETE_SUCCESS`),
    categoriesGet: defineAnswer<CategoriesAnswer, { organizationRef: string }>(`FETCH_${type}_CATEGORIES_GET_SUCCESS`),
    categoryCreate: defineAnswer<CategoryAnswer>(`FETCH_${type}_CATEGORY_CREATE_SUCCESS`),
    categoryUpdate: defineAnswer<CategoryAnswer>(`FETCH_${type}_CATEGORY_UPDATE_SUCCESS`),
    categoryDelete: defineDone<{ categoryId: string }>(`FETCH_${type}_CATEGORY_DELETE_SUCCESS`),
  };
}
