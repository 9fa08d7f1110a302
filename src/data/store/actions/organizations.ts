import type { AltCurrency } from '@/data/records/altCurrency';
import type { Organization } from '@/data/records/organization';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

interface Changes {
  organizationId: string;
  organization: Partial<Organization>;
}

export const FETCH_ORGANIZATIONS_GET_SUCCESS = defineResponseAction<{ organizations: Organization[] }>(
  'FETCH_ORGANIZATIONS_GET_SUCCESS',
);
export const FETCH_ORGANIZATION_GET_SUCCESS = defineResponseAction<{ organization: Organization }>(
  'FETCH_ORGANIZATION_GET_SUCCESS',
);
export const FETCH_ORGANIZATION_UPDATE_SUCCESS = defineResponseAction<
  { organization: Organization },
  { organizationId: string }
>('FETCH_ORGANIZATION_UPDATE_SUCCESS');
export const ORGANIZATION_REMOVE = defineAction<{ meta: { organizationId: string } }>('ORGANIZATION_REMOVE');

export const FETCH_ORGANIZATION_PATCH_SUCCESS = defineVoidAction<Changes>('FETCH_ORGANIZATION_PATCH_SUCCESS');

export const FETCH_ALT_CURRENCY_CREATE_SUCCESS = defineResponseAction<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_CREATE_SUCCESS',
);
export const FETCH_ALT_CURRENCY_UPDATE_SUCCESS = defineResponseAction<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_UPDATE_SUCCESS',
);
export const FETCH_ALT_CURRENCY_DELETE_SUCCESS = defineVoidAction<{ altCurrency: AltCurrency }>(
  'FETCH_ALT_CURRENCY_DELETE_SUCCESS',
);
