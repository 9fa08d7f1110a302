import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { fetchMembershipPlanUpdate } from './fetchMembershipPlanUpdate';
import { subscriptionMergeRules } from './subscriptionMergeRules';

export const editMembershipPlan = createEditThunk(
  'membership',
  fetchMembershipGet,
  fetchMembershipPlanUpdate,
  subscriptionMergeRules,
);
