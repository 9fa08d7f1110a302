import { storeChange } from '@/data/api/storeChange';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { fetchPlanEdit } from './fetchPlanEdit';

export const changePlan = storeChange('plan', fetchPlanGet, fetchPlanEdit, { texts: ['description'] });
