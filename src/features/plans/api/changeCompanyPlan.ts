import { storeChange } from '@/data/api/storeChange';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchCompanyPlanUpdate } from './fetchCompanyPlanUpdate';
import { subscriptionTies } from './subscriptionTies';

export const changeCompanyPlan = storeChange('company', fetchCompanyGet, fetchCompanyPlanUpdate, subscriptionTies);
