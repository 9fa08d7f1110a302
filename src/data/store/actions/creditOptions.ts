import type { CreditOption } from '@/data/records/creditOption';
import { defineAnswer, defineDone } from '../defineAction';

export const FETCH_CREDIT_OPTIONS_GET_SUCCESS = defineAnswer<
  { creditOptions: CreditOption[] },
  { organizationId: string }
>('FETCH_CREDIT_OPTIONS_GET_SUCCESS');
export const FETCH_CREDIT_OPTION_CREATE_SUCCESS = defineAnswer<{ creditOption: CreditOption }>(
  'FETCH_CREDIT_OPTION_CREATE_SUCCESS',
);
export const FETCH_CREDIT_OPTION_UPDATE_SUCCESS = defineAnswer<{ creditOption: CreditOption }>(
  'FETCH_CREDIT_OPTION_UPDATE_SUCCESS',
);
export const FETCH_CREDIT_OPTION_DELETE_SUCCESS = defineDone<{ creditOptionId: string }>(
  'FETCH_CREDIT_OPTION_DELETE_SUCCESS',
);
