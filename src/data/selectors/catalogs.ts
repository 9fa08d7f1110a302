import { createSelector } from 'reselect';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectMembershipByOrganizationId } from './memberships';

/** What locations offer by category. */
export type CatalogItem = Benefit | Product;
export type CatalogCategory = BenefitCategory | ProductCategory;

export type CatalogSelectors<Item extends CatalogItem> = ReturnType<typeof createCatalogSelectors<Item>>;

function createCatalogSelectors<Item extends CatalogItem>(
  selectItems: (state: RootState) => Item[],
  selectCategories: (state: RootState) => CatalogCategory[],
) {
  return {
    selectItems,
    selectCategories,
    /** A location's items that the viewer may see, by title. */
    selectVisible: createSelector(
      [createOrganizationSelector(selectItems), selectMembershipByOrganizationId],
      (items, membership) =>
        getSortedByTitle(
          items.filter(
            // Without a type it is but the name of something that was closed to an earlier viewer.
            ({ applicationType, visibilityType }) =>
              applicationType && hasMembershipVisibilityAccess(membership?.roleType, visibilityType),
          ),
        ),
    ),
    /** All categories of a location, by title. */
    selectCategoriesOfOrganization: createSelector([createOrganizationSelector(selectCategories)], getSortedByTitle),
  };
}

export const benefitSelectors = createCatalogSelectors(
  (state) => state.benefitsReducers.benefits,
  (state) => state.benefitCategoriesReducers.benefitCategories,
);

export const productSelectors = createCatalogSelectors(
  (state) => state.productsReducers.products,
  (state) => state.productCategoriesReducers.productCategories,
);
