import { type hasMembershipRoleShopAccess, hasMembershipVisibilityAccess } from '@/data/helpers/access';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import { type Asking, allowIf, findOrganization, getRole, isAdministrator } from './access';
import type { Api } from './api';
import type { Data } from './data/data';
import { type Checks, isLevel, isSwitch, isText, isTitle, readFields } from './fields';
import { keepLocationRecords, keepPlainLocationRecords } from './locationRecords';
import { findCurrent, isCurrent } from './records';

type Item = Benefit | Product;
type Category = BenefitCategory | ProductCategory;

/** What is different about the benefits and the products of locations. */
interface Catalog<I extends Item> {
  path: string;
  categoriesPath: string;
  /** What the members of requests, answers and records begin with. */
  name: 'benefit' | 'service';
  getItems: (data: Data) => I[];
  getCategories: (data: Data) => Category[];
  goneType: string;
  hasFeatureAccess: typeof hasMembershipRoleShopAccess;
  /** What administrators may set, beside what both kinds have. */
  checks?: Checks<I>;
  /** Takes more of what was sent. */
  read?: (sent: Record<string, unknown>, data: Data, stored: Partial<I>) => Partial<I>;
  present?: (asking: Asking, item: I) => I;
  badgeType: 'benefit' | 'product';
}

const commonChecks: Checks<Item> = {
  title: isTitle,
  description: isText,
  imageKey: isText,
  isFeatured: isSwitch,
  visibilityType: isLevel,
  applicationType: isText,
  confirmationEmailEnabled: isSwitch,
  templateEmail: isText,
};

/** Adds the calls for what a location offers by category, and gives the way to what a viewer may see of it. */
export function keepCatalog<I extends Item>(api: Api, catalog: Catalog<I>) {
  const { path, categoriesPath, name, getItems, getCategories, goneType, hasFeatureAccess } = catalog;
  const categoryField = `${name}CategoryRef` as keyof I;
  const categoriesName = `${name}Categories`;
  const { open } = api;

  const isVisible = (asking: Asking, item: I) => {
    const { organizationRef, visibilityType } = item;
    const role = getRole(asking, organizationRef);
    const hasAccess = hasFeatureAccess(role, findOrganization(asking, organizationRef));
    return (
      isCurrent(item) &&
      (isAdministrator(asking, organizationRef) || (hasAccess && hasMembershipVisibilityAccess(role, visibilityType)))
    );
  };

  /** The text of the mail may hold what only those get who apply or buy. */
  const present = (asking: Asking, item: I): I => {
    const { templateEmail, ...open } = catalog.present?.(asking, item) ?? item;
    return (isAdministrator(asking, item.organizationRef) ? { ...open, templateEmail } : open) as I;
  };

  const findVisible = (asking: Asking, id: unknown): I => {
    const item = findCurrent(getItems(asking.data), id, goneType);
    allowIf(isVisible(asking, item));
    return item;
  };

  keepPlainLocationRecords<Category>(api, categoriesPath, {
    name: `${name}Category`,
    getRecords: getCategories,
    goneType,
    read: (sent) => readFields<Category>(sent, { title: isTitle }),
    present: (_, category) => category,
    onDelete: ({ data }, { id }) => {
      const deleteDate = new Date().toISOString();
      for (const item of getItems(data)) if (item[categoryField] === id) Object.assign(item, { deleteDate });
    },
  });

  open.get(categoriesPath, ({ data, query }) => ({
    [categoriesName]: getCategories(data).filter(
      (category) => isCurrent(category) && category.organizationRef === query.organizationRef,
    ),
  }));

  keepLocationRecords<I>(api, path, {
    name,
    getRecords: getItems,
    goneType,
    read: (sent, data, stored) => {
      const category = findCurrent(getCategories(data), sent[categoryField as string], goneType);
      allowIf(category.organizationRef === stored.organizationRef);
      return {
        ...readFields<I>(sent, { ...commonChecks, ...catalog.checks }),
        ...catalog.read?.(sent, data, stored),
        [categoryField]: category.id,
        updateDate: new Date().toISOString(),
      };
    },
    isVisible,
    present,
    badgeType: catalog.badgeType,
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
      [categoriesName]: getCategories(data).filter((category) => isCurrent(category) && isAsked(category, category.id)),
    };
  });

  open.get(`${path}/:itemId`, (call) => {
    const item = findCurrent(getItems(call.data), call.parameters.itemId, goneType);
    const { id, organizationRef, title, visibilityType, [categoryField]: categoryRef } = item;
    const closed = { id, organizationRef, title, visibilityType, [categoryField]: categoryRef, options: [] };
    return {
      [name]: isVisible(call, item) ? present(call, item) : closed,
      [`${name}Category`]: getCategories(call.data).find((category) => category.id === categoryRef),
    };
  });

  return { findVisible };
}
