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

const selectPlansSelfSignup = createSelector([selectPlansOfOrganization], (plans) =>
  getSortedPlansByPrice(plans.filter(({ selfSignupEnabled }) => selfSignupEnabled)),
);

/** The cheapest first; those of one price by title. */
export const getSortedPlansByPrice = (plans: Plan[]): Plan[] =>
  [...plans].sort((one, other) => one.price - other.price || compareByTitle(one, other));

/** The plan that the page around is about. */
export const useSelectorPlanByIdInRoute = () => useRecordInRoute(selectAllPlans, 'planId');

/** The plans of the location of the page around, by title. */
export function useSelectorPlansByOrganization(): Plan[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectPlans(state, organizationId));
}

/** The plans that people may buy themselves, by price. */
export const useSelectorPlansSelfSignupByOrganization = ({ organizationId }: { organizationId: string | undefined }) =>
  useAppSelector((state) => selectPlansSelfSignup(state, organizationId));
