import { createSelector } from 'reselect';
import { compareByTitle, getSortedByTitle } from '@/data/comparison/sorting';
import type { Plan } from '@/data/records/plan';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectAllPlans = (state: RootState) => state.plansReducers.plans;

const selectPlansOfOrganization = createOrganizationSelector(selectAllPlans);

const selectPlans = createSelector([selectPlansOfOrganization], getSortedByTitle);

const selectPlansForSignUp = createSelector([selectPlansOfOrganization], (plans) =>
  getSortedPlansByPrice(plans.filter(({ selfSignupEnabled }) => selfSignupEnabled)),
);

/** Sorts plans by price, and then by title. */
export const getSortedPlansByPrice = (plans: Plan[]): Plan[] =>
  [...plans].sort((one, other) => one.price - other.price || compareByTitle(one, other));

export const useSelectorPlanInRoute = () => useRecordInRoute(selectAllPlans, 'planId');

/** Returns the plans of the current page's location, sorted by title. */
export function useSelectorPlansByOrganization(): Plan[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectPlans(state, organizationId));
}

/** Returns the plans that users can buy themselves, sorted by price. */
export const useSelectorPlansSelfSignupByOrganization = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectPlansForSignUp(state, organizationId));
