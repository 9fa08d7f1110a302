import type { CreditOption } from '@/data/records/creditOption';
import { defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_CREDIT_OPTIONS_GET_SUCCESS = defineResponseAction<
  { creditOptions: CreditOption[] },
  { organizationId: string }
>('FETCH_CREDIT_OPTIONS_GET_SUCCESS');
export const FETCH_CREDIT_OPTION_CREATE_SUCCESS = defineResponseAction<{ creditOption: CreditOption }>(
  'FETCH_CREDIT_OPTION_CREATE_SUCCESS',
);
export const FETCH_CREDIT_OPTION_UPDATE_SUCCESS = defineResponseAction<{ creditOption: CreditOption }>(
  'FETCH_CREDIT_OPTION_UPDATE_SUCCESS',
);
export const FETCH_CREDIT_OPTION_DELETE_SUCCESS = defineVoidAction<{ creditOptionId: string }>(
  'FETCH_CREDIT_OPTION_DELETE_SUCCESS',
);
