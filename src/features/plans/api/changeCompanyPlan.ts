import { storeChange } from '@/data/api/storeChange';
import { fetchCompanyGet } from '@/features/community/api/fetchCompanyGet';
import { fetchCompanyPlanUpdate } from './fetchCompanyPlanUpdate';

export const changeCompanyPlan = storeChange('company', fetchCompanyGet, fetchCompanyPlanUpdate);
