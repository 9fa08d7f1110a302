import { storeChange } from '@/data/api/storeChange';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { fetchMembershipPlanUpdate } from './fetchMembershipPlanUpdate';
import { subscriptionTies } from './subscriptionTies';

export const changeMembershipPlan = storeChange(
  'membership',
  fetchMembershipGet,
  fetchMembershipPlanUpdate,
  subscriptionTies,
);
