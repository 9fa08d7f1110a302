import { path } from '@/data/api/path';
import { del, get, put } from '@/data/api/requests';
import { type StoreCall, storeCall, storeCallDone } from '@/data/api/storeCall';
import { fetchAmong, storeChange } from '@/data/api/storeChange';
import { storeCreate } from '@/data/api/storeCreate';
import type { CatalogCategory, CatalogItem } from '@/data/selectors/catalogs';
import type { CatalogActionsOf } from '@/data/store/actions/catalogs';
import { createTranslationCall } from './translations';
import { createUploadTargetCall } from './uploadTargets';

interface CatalogAddresses<Name extends string> {
  /** What the members of requests and answers begin with. */
  name: Name;
  itemsPath: string;
  categoriesPath: string;
  /** What a request for an item that is gone is refused with. */
  goneType: string;
}

type OfLocation = { organizationId: string };
type OfCategory = { categoryId: string };
type OfItem = { id: string };

/** The calls for what locations offer by category: benefits, or products. */
export function createCatalogCalls<Name extends string, Item extends CatalogItem, Category extends CatalogCategory>(
  { name, itemsPath, categoriesPath, goneType }: CatalogAddresses<Name>,
  actions: CatalogActionsOf<Name, Item, Category>,
) {
  const getItemPath = (id: string) => itemsPath + path`/${id}`;
  const getCategoryPath = (id: string) => categoriesPath + path`/${id}`;
  const getItem = storeCall({
    request: ({ id }: OfItem) => get(getItemPath(id)),
    success: actions.get,
    refused: { [goneType]: ({ id }) => actions.delete({ meta: { id } }) },
  });
  const getAsItem: StoreCall<OfItem, { payload: { item: CatalogItem } }> = (item) => async (dispatch) => ({
    payload: { item: (await dispatch(getItem(item))).payload[name] as Item },
  });
  const getCategories = storeCall({
    request: ({ organizationId }: OfLocation) => get(categoriesPath, { organizationRef: organizationId }),
    success: actions.categoriesGet,
    meta: ({ organizationId }) => ({ organizationRef: organizationId }),
  });

  const update = storeCall({
    request: ({ id, item }: OfItem & { item: Partial<Item> }) => put(getItemPath(id), { [name]: item }),
    // Where something is gone, that may be the category.
    success: actions.update,
  });
  const updateCategory = storeCall({
    request: ({ category, categoryId }: OfCategory & { category: Partial<Category> }) =>
      put(getCategoryPath(categoryId), { [`${name}Category`]: category }),
    success: actions.categoryUpdate,
  });

  return {
    getInOrganization: storeCall({
      request: ({ organizationId }: OfLocation) => get(itemsPath, { organizationRef: organizationId }),
      success: actions.getInOrganization,
      meta: ({ organizationId }) => ({ organizationRef: organizationId }),
    }),
    getInCategory: storeCall({
      request: ({ categoryId }: OfCategory) => get(itemsPath, { [`${name}CategoryRef`]: categoryId }),
      success: actions.getInCategory,
      meta: ({ categoryId }) => ({ categoryId }),
    }),
    get: getItem,
    create: storeCreate({ name, recordsPath: itemsPath, success: actions.create }),
    update,
    change: storeChange('item', getAsItem, ({ id, item }) => update({ id, item: item as Item }), {
      texts: ['description', 'templateEmail'],
    }),
    delete: storeCallDone({
      request: ({ id }: OfItem) => del(getItemPath(id)),
      success: ({ id }) => actions.delete({ meta: { id } }),
    }),
    getTranslation: createTranslationCall(itemsPath),
    getUploadTarget: createUploadTargetCall(`${itemsPath}/images`),

    getCategories,
    createCategory: storeCreate({
      name: `${name}Category` as const,
      recordsPath: categoriesPath,
      success: actions.categoryCreate,
    }),
    updateCategory,
    changeCategory: storeChange(
      'category',
      fetchAmong('category', getCategories, ({ payload }) => payload[`${name}Categories`] as CatalogCategory[]),
      ({ id, category }) => updateCategory({ category: category as Category, categoryId: id }),
    ),
    /** Deletes a category with all that is in it. */
    deleteCategory: storeCallDone({
      request: ({ categoryId }: OfCategory) => del(getCategoryPath(categoryId)),
      success: ({ categoryId }) => actions.categoryDelete({ meta: { categoryId } }),
    }),
  };
}
