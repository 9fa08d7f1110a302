import { storeChange } from '@/data/api/storeChange';
import { fetchPlanEdit } from './fetchPlanEdit';
import { fetchPlanGet } from './fetchPlanGet';

export const changePlan = storeChange('plan', fetchPlanGet, fetchPlanEdit);
