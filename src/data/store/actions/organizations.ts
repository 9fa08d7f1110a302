import type { AltCurrency } from '@/data/records/altCurrency';
import type { Organization } from '@/data/records/organization';
import { defineAction, defineAnswer, defineDone } from '../defineAction';

interface Changes {
  organizationId: string;
  organization: Partial<Organization>;
}

export const FETCH_ORGANIZATIONS_GET_SUCCESS = defineAnswer<{ organizations: Organization[] }>(
  'FETCH_ORGANIZATIONS_GET_SUCCESS',
);
export const FETCH_ORGANIZATION_GET_SUCCESS = defineAnswer<{ organization: Organization }>(
  'FETCH_ORGANIZATION_GET_SUCCESS',
);
export const FETCH_ORGANIZATION_UPDATE_SUCCESS = defineAnswer<
  { organization: Organization },
  { organizationId: string }
>('FETCH_ORGANIZATION_UPDATE_SUCCESS');
export const ORGANIZATION_REMOVE = defineAction<{ meta: { organizationId: string } }>('ORGANIZATION_REMOVE');

export const FETCH_ORGANIZATION_PATCH_SUCCESS = defineDone<Changes>('FETCH_ORGANIZATION_PATCH_SUCCESS');

export const FETCH_ALT_CURRENCY_CREATE_SUCCESS = defineAnswer<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_CREATE_SUCCESS',
);
export const FETCH_ALT_CURRENCY_UPDATE_SUCCESS = defineAnswer<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_UPDATE_SUCCESS',
);
export const FETCH_ALT_CURRENCY_DELETE_SUCCESS = defineDone<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_DELETE_SUCCESS',
);
