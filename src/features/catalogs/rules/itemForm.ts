import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import type { CatalogItem } from '@/data/selectors/catalogs';
import { type CatalogDefinition, getCategoryRef } from '../catalog';

/** What the fields hold at first that benefits and products have in common. */
export const getItemValues = <Item extends CatalogItem>(
  catalog: CatalogDefinition<Item>,
  item?: Item,
  categoryId = '',
) => ({
  title: item?.title ?? '',
  description: item?.description ?? '',
  /** Blank for the first one that there is. */
  categoryId: item ? getCategoryRef(item) : categoryId,
  isFeatured: item?.isFeatured ?? false,
  /** Members can apply for it, or order it. */
  isApplicable: !item || item.applicationType === catalog.applicationTypes.on,
  confirmationEmailEnabled: item?.confirmationEmailEnabled ?? false,
  templateEmail: item?.templateEmail ?? '',
  visibilityType: item?.visibilityType ?? VISIBILITY_TYPE_PUBLIC,
});

export type ItemValues = ReturnType<typeof getItemValues>;

/** The item as it is saved. Fields of its own kind are named as in the record. */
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
