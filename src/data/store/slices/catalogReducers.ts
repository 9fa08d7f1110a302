import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { benefitActions, type CatalogActions, productActions } from '../actions/catalogs';
import { defineListSlice } from '../defineListSlice';
import {
  addItem,
  addItems,
  filterItems,
  isOfOtherOrganization,
  itemsUpdateIfNotDeepEqualReducer,
  removeItem,
  replaceItemsOfGroup,
} from '../lists';

/** Prefix of the field names in responses and records, such as `service` in `serviceCategoryRef`. */
type Name = 'benefit' | 'service';

const getField = <Value>(from: object, field: string) => (from as Record<string, Value>)[field] as Value;

/** The items of a category are fetched together with the category itself, unless it was deleted. */
const isCategoryDeleted = (received: { id: string }[] | undefined, { categoryId }: { categoryId: string }) =>
  received !== undefined && !received.some(({ id }) => id === categoryId);

function defineItemsSlice<Item extends Benefit | Product, List extends string>(
  list: List,
  name: Name,
  actions: CatalogActions,
) {
  const isOfOtherCategory = (categoryId: string) => (item: Item) => getField(item, `${name}CategoryRef`) !== categoryId;

  return defineListSlice<{ [_ in List]: Item[] }>(list, (on) => {
    on(actions.getInOrganization, (items, { meta, payload }) =>
      itemsUpdateIfNotDeepEqualReducer(
        items,
        getField(payload, `${name}s`),
        isOfOtherOrganization(meta.organizationRef),
      ),
    );
    on(actions.getInCategory, (items, { meta, payload }) => {
      const isElsewhere = isOfOtherCategory(meta.categoryId);
      if (isCategoryDeleted(getField(payload, `${name}Categories`), meta)) return filterItems(items, isElsewhere);
      const leaveCategory = (item: Item) => ({ ...item, [`${name}CategoryRef`]: '' });
      return replaceItemsOfGroup(items, getField(payload, `${name}s`), (item) => !isElsewhere(item), leaveCategory);
    });
    on([actions.get, actions.create, actions.update], (items, { payload }) => addItem(items, getField(payload, name)));
    on(actions.delete, (items, { meta }) => removeItem(items, meta.id));
    on(actions.categoryDelete, (items, { meta }) => filterItems(items, isOfOtherCategory(meta.categoryId)));
  });
}

function defineCategoriesSlice<Category extends BenefitCategory | ProductCategory, List extends string>(
  list: List,
  name: Name,
  actions: CatalogActions,
) {
  return defineListSlice<{ [_ in List]: Category[] }>(list, (on) => {
    on([actions.getInOrganization, actions.categoriesGet], (categories, { meta, payload }) =>
      addItems(categories, getField(payload, `${name}Categories`), isOfOtherOrganization(meta.organizationRef)),
    );
    on(actions.getInCategory, (categories, { meta, payload }) => {
      const received = getField<Category[]>(payload, `${name}Categories`);
      if (isCategoryDeleted(received, meta)) return removeItem(categories, meta.categoryId);
      return addItems(categories, received);
    });
    on([actions.get, actions.categoryCreate, actions.categoryUpdate], (categories, { payload }) =>
      addItem(categories, getField(payload, `${name}Category`)),
    );
    on(actions.categoryDelete, (categories, { meta }) => removeItem(categories, meta.categoryId));
  });
}

export const benefitsReducers = defineItemsSlice<Benefit, 'benefits'>('benefits', 'benefit', benefitActions);
export const benefitCategoriesReducers = defineCategoriesSlice<BenefitCategory, 'benefitCategories'>(
  'benefitCategories',
  'benefit',
  benefitActions,
);
export const productsReducers = defineItemsSlice<Product, 'products'>('products', 'service', productActions);
export const productCategoriesReducers = defineCategoriesSlice<ProductCategory, 'productCategories'>(
  'productCategories',
  'service',
  productActions,
);
