import { storeChange } from '@/data/api/storeChange';
import { fetchMembershipGet } from '@/features/community/api/fetchMembershipGet';
import { fetchMembershipPlanUpdate } from './fetchMembershipPlanUpdate';

export const changeMembershipPlan = storeChange('membership', fetchMembershipGet, fetchMembershipPlanUpdate);
