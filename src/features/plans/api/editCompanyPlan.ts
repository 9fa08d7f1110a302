import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchCompanyPlanUpdate } from './fetchCompanyPlanUpdate';
import { subscriptionMergeRules } from './subscriptionMergeRules';

export const editCompanyPlan = createEditThunk(
  'company',
  fetchCompanyGet,
  fetchCompanyPlanUpdate,
  subscriptionMergeRules,
);
