import { getInitialVisibility } from '@/data/access/access';
import type { Organization } from '@/data/records/organization';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { type CatalogDefinition, getCategoryRef } from '../catalog';

/** Returns the initial values of the form fields that benefits and products have in common. */
export const getItemValues = <Item extends CatalogItem>(
  catalog: CatalogDefinition<Item>,
  item?: Item,
  categoryId = '',
) => ({
  title: item?.title ?? '',
  description: item?.description ?? '',
  /** Empty to select the first category. */
  categoryId: item ? getCategoryRef(item) : categoryId,
  isFeatured: item?.isFeatured ?? false,
  /** Whether users can apply for the item, or order it. */
  isApplicable: !item || item.applicationType === catalog.applicationTypes.on,
  confirmationEmailEnabled: item?.confirmationEmailEnabled ?? false,
  templateEmail: item?.templateEmail ?? '',
  visibilityType: getInitialVisibility(item),
});

export type ItemValues = ReturnType<typeof getItemValues>;

/** Returns the record to save. Form fields that only one type of item has are already named as in the record. */
export function getItemToSave<Item extends CatalogItem>(
  catalog: CatalogDefinition<Item>,
  { categoryId, isApplicable, ...fields }: ItemValues,
  { organization, item, photoKey }: { organization: Organization; item?: Item; photoKey: string | null | undefined },
): Partial<Item> {
  const isMailSent = isApplicable && fields.confirmationEmailEnabled;
  return {
    organizationRef: organization.id,
    ...(item as Partial<Item> | undefined),
    ...fields,
    [`${catalog.name}CategoryRef`]: categoryId,
    applicationType: isApplicable ? catalog.applicationTypes.on : catalog.applicationTypes.off,
    templateEmail: isMailSent ? fields.templateEmail : (item?.templateEmail ?? null),
    imageKey: photoKey,
  } as Partial<Item>;
}
