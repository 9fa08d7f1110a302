import { createApiThunk, createVoidApiThunk, type ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk, createListItemFetcher } from '@/data/api/createEditThunk';
import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { path } from '@/data/api/path';
import { del, get, put } from '@/data/api/requests';
import type { CatalogCategory, CatalogItem } from '@/data/selectors/catalogs';
import type { CatalogActionsOf } from '@/data/store/actions/catalogs';
import { createTranslationFetcher } from './translations';
import { createUploadTargetFetcher } from './uploadTargets';

interface CatalogPaths<Name extends string> {
  /** Prefix of the field names in requests and responses, such as `benefit` in `benefitCategories`. */
  name: Name;
  itemsPath: string;
  categoriesPath: string;
  /** Error type of the server if the item no longer exists. */
  goneType: string;
}

type OrganizationIdArgs = { organizationId: string };
type CategoryIdArgs = { categoryId: string };
type ItemIdArgs = { id: string };

/** Creates the API calls for items in categories: benefits or products. */
export function createCatalogThunks<Name extends string, Item extends CatalogItem, Category extends CatalogCategory>(
  { name, itemsPath, categoriesPath, goneType }: CatalogPaths<Name>,
  actions: CatalogActionsOf<Name, Item, Category>,
) {
  const getItemPath = (id: string) => itemsPath + path`/${id}`;
  const getCategoryPath = (id: string) => categoriesPath + path`/${id}`;
  const getItem = createApiThunk({
    request: ({ id }: ItemIdArgs) => get(getItemPath(id)),
    success: actions.get,
    onErrorResponse: { [goneType]: ({ id }) => actions.delete({ meta: { id } }) },
  });
  const getAsItem: ThunkCreator<ItemIdArgs, { payload: { item: CatalogItem } }> = (item) => async (dispatch) => ({
    payload: { item: (await dispatch(getItem(item))).payload[name] as Item },
  });
  const getCategories = createApiThunk({
    request: ({ organizationId }: OrganizationIdArgs) => get(categoriesPath, { organizationRef: organizationId }),
    success: actions.categoriesGet,
    meta: ({ organizationId }) => ({ organizationRef: organizationId }),
  });

  const update = createApiThunk({
    request: ({ id, item }: ItemIdArgs & { item: Partial<Item> }) => put(getItemPath(id), { [name]: item }),
    // Doesn't remove the item from the store after a "not found" error, because the category may be missing instead.
    success: actions.update,
  });
  const updateCategory = createApiThunk({
    request: ({ category, categoryId }: CategoryIdArgs & { category: Partial<Category> }) =>
      put(getCategoryPath(categoryId), { [`${name}Category`]: category }),
    success: actions.categoryUpdate,
  });

  return {
    getInOrganization: createApiThunk({
      request: ({ organizationId }: OrganizationIdArgs) => get(itemsPath, { organizationRef: organizationId }),
      success: actions.getInOrganization,
      meta: ({ organizationId }) => ({ organizationRef: organizationId }),
    }),
    getInCategory: createApiThunk({
      request: ({ categoryId }: CategoryIdArgs) => get(itemsPath, { [`${name}CategoryRef`]: categoryId }),
      success: actions.getInCategory,
      meta: ({ categoryId }) => ({ categoryId }),
    }),
    get: getItem,
    create: createNewRecordThunk({ name, recordsPath: itemsPath, success: actions.create }),
    update,
    edit: createEditThunk('item', getAsItem, ({ id, item }) => update({ id, item: item as Item }), {
      texts: ['description', 'templateEmail'],
    }),
    delete: createVoidApiThunk({
      request: ({ id }: ItemIdArgs) => del(getItemPath(id)),
      success: ({ id }) => actions.delete({ meta: { id } }),
    }),
    getTranslation: createTranslationFetcher(itemsPath),
    getUploadTarget: createUploadTargetFetcher(`${itemsPath}/images`),

    getCategories,
    createCategory: createNewRecordThunk({
      name: `${name}Category` as const,
      recordsPath: categoriesPath,
      success: actions.categoryCreate,
    }),
    updateCategory,
    editCategory: createEditThunk(
      'category',
      createListItemFetcher(
        'category',
        getCategories,
        ({ payload }) => payload[`${name}Categories`] as CatalogCategory[],
      ),
      ({ id, category }) => updateCategory({ category: category as Category, categoryId: id }),
    ),
    /** Also deletes the items in the category. */
    deleteCategory: createVoidApiThunk({
      request: ({ categoryId }: CategoryIdArgs) => del(getCategoryPath(categoryId)),
      success: ({ categoryId }) => actions.categoryDelete({ meta: { categoryId } }),
    }),
  };
}
