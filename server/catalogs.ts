import { type hasMembershipRoleShopAccess, hasMembershipVisibilityAccess } from '@/data/access/access';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { assertAllowed, findOrganization, getRole, isAdministrator, type RequestContext } from './access';
import type { Api } from './api';
import type { Data } from './data/data';
import { isBoolean, isFilledTitle, isText, isVisibilityType, parseFields, type Validators } from './fields';
import { addCrudRoutes, addCrudRoutesWithMedia, updateBadges } from './managedRecords';
import { findNotDeleted, isNotDeleted } from './records';

type CatalogItem = Benefit | Product;
type CatalogCategory = BenefitCategory | ProductCategory;

/** The differences between the catalogs of benefits and products. */
interface Catalog<I extends CatalogItem> {
  path: string;
  categoriesPath: string;
  /** Prefix of the field names in requests, responses and records, as in `serviceCategoryRef`. */
  name: 'benefit' | 'service';
  getItems: (data: Data) => I[];
  getCategories: (data: Data) => CatalogCategory[];
  notFoundType: string;
  hasFeatureAccess: typeof hasMembershipRoleShopAccess;
  /** Validation of the fields that only this catalog has. */
  validators?: Validators<I>;
  /** Parses fields that need more than a validation. */
  read?: (sent: Record<string, unknown>, data: Data, stored: Partial<I>) => Partial<I>;
  present?: (context: RequestContext, item: I) => I;
  badgeType: 'benefit' | 'product';
}

const itemValidators: Validators<CatalogItem> = {
  title: isFilledTitle,
  description: isText,
  imageKey: isText,
  isFeatured: isBoolean,
  visibilityType: isVisibilityType,
  applicationType: isText,
  confirmationEmailEnabled: isBoolean,
  templateEmail: isText,
};

/** Registers the endpoints of a catalog. Returns a function that finds an item by id if the viewer may see it. */
export function addCatalogRoutes<I extends CatalogItem>(api: Api, catalog: Catalog<I>) {
  const { path, categoriesPath, name, getItems, getCategories, notFoundType, hasFeatureAccess, badgeType } = catalog;
  const categoryField = `${name}CategoryRef` as keyof I;
  const categoriesName = `${name}Categories`;
  const { open } = api;

  const isVisible = (context: RequestContext, item: I) => {
    const { organizationRef, visibilityType } = item;
    const role = getRole(context, organizationRef);
    const hasAccess = hasFeatureAccess(role, findOrganization(context, organizationRef));
    return (
      isNotDeleted(item) &&
      (isAdministrator(context, organizationRef) || (hasAccess && hasMembershipVisibilityAccess(role, visibilityType)))
    );
  };

  /** The confirmation email may contain details for buyers and applicants only, so other users can't read its text. */
  const present = (context: RequestContext, item: I): I => {
    const { templateEmail, ...open } = catalog.present?.(context, item) ?? item;
    return (isAdministrator(context, item.organizationRef) ? { ...open, templateEmail } : open) as I;
  };

  const findVisible = (context: RequestContext, id: unknown): I => {
    const item = findNotDeleted(getItems(context.data), id, notFoundType);
    assertAllowed(isVisible(context, item));
    return item;
  };

  addCrudRoutes<CatalogCategory>(api, categoriesPath, {
    name: `${name}Category`,
    getRecords: getCategories,
    notFoundType,
    read: (sent) => parseFields<CatalogCategory>(sent, { title: isFilledTitle }),
    present: (_, category) => category,
    onDelete: (call, { id }) => {
      const deleteDate = new Date().toISOString();
      for (const item of getItems(call.data).filter((each) => each[categoryField] === id))
        updateBadges(call, Object.assign(item, { deleteDate }), { badgeType, isVisible });
    },
  });

  open.get(categoriesPath, ({ data, query }) => ({
    [categoriesName]: getCategories(data).filter(
      (category) => isNotDeleted(category) && category.organizationRef === query.organizationRef,
    ),
  }));

  addCrudRoutesWithMedia<I>(api, path, {
    name,
    getRecords: getItems,
    notFoundType,
    read: (sent, data, stored) => {
      const category = findNotDeleted(getCategories(data), sent[categoryField as string], notFoundType);
      assertAllowed(category.organizationRef === stored.organizationRef);
      return {
        ...parseFields<I>(sent, { ...itemValidators, ...catalog.validators }),
        ...catalog.read?.(sent, data, stored),
        [categoryField]: category.id,
        updateDate: new Date().toISOString(),
      };
    },
    isVisible,
    present,
    badgeType,
  });

  open.get(path, (call) => {
    const { data, query } = call;
    const { organizationRef, [categoryField as string]: categoryRef } = query;
    const isAsked = (record: { organizationRef: string }, category: unknown) =>
      categoryRef ? category === categoryRef : record.organizationRef === organizationRef;
    return {
      [`${name}s`]: getItems(data)
        .filter((item) => isAsked(item, item[categoryField]) && isVisible(call, item))
        .map((item) => present(call, item)),
      [categoriesName]: getCategories(data).filter(
        (category) => isNotDeleted(category) && isAsked(category, category.id),
      ),
    };
  });

  open.get(`${path}/:itemId`, (call) => {
    const item = findNotDeleted(getItems(call.data), call.parameters.itemId, notFoundType);
    const { id, organizationRef, title, visibilityType, [categoryField]: categoryRef } = item;
    const closed = { id, organizationRef, title, visibilityType, [categoryField]: categoryRef, options: [] };
    return {
      [name]: isVisible(call, item) ? present(call, item) : closed,
      [`${name}Category`]: getCategories(call.data).find((category) => category.id === categoryRef),
    };
  });

  return { findVisible };
}
