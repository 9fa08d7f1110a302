import { createSelector } from 'reselect';
import { hasMembershipVisibilityAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectViewerMembership } from './memberships';

/** A benefit or product, which locations offer in categories. */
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
    /** Returns a location's items that the viewer can see, sorted by title. */
    selectVisible: createSelector(
      [createOrganizationSelector(selectItems), selectViewerMembership],
      (items, membership) =>
        getSortedByTitle(
          items.filter(
            // The server omits `applicationType` for users without access. The store may contain such a record of an
            // earlier user.
            ({ applicationType, visibilityType }) =>
              applicationType && hasMembershipVisibilityAccess(membership?.roleType, visibilityType),
          ),
        ),
    ),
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
