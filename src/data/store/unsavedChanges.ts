import { adjustFeedVisibility } from '@/data/access/feedVisibility';
import type { UnsavedField } from '@/data/records/unsavedField';
import { COMPANY_CHANGE } from './actions/companies';
import { INTEGRATION_ACCOUNT_CHANGE } from './actions/integrations';
import { MEMBERSHIP_CHANGE } from './actions/memberships';
import { FETCH_ORGANIZATION_PATCH_SUCCESS } from './actions/organizations';
import type { StoreAction } from './defineAction';
import type { RootState } from './rootReducer';

const actionCreatorsByRecord: Record<
  UnsavedField['record'],
  (id: string, changes: object, state: RootState) => StoreAction
> = {
  account: (id, changes) => INTEGRATION_ACCOUNT_CHANGE({ id, changes }),
  company: (companyId, changes) => COMPANY_CHANGE({ companyId, changes }),
  membership: (membershipId, changes) => MEMBERSHIP_CHANGE({ membershipId, changes }),
  organization: (organizationId, changes, { organizationsReducers }) => {
    const stored = organizationsReducers.organizations.find(({ id }) => id === organizationId);
    return FETCH_ORGANIZATION_PATCH_SUCCESS({
      meta: { organizationId, organization: adjustFeedVisibility(changes, stored) },
    });
  },
};

/**
 * Returns the user's unsaved changes as actions, to show them before the server has confirmed them. Long texts only
 * show in their field until they are saved.
 */
export function getUnsavedChanges(state: RootState): StoreAction[] {
  const { userRef } = state.settingsReducers.settings;
  const fields = state.draftsReducers.fields.filter((field) => field.opened === undefined && field.userRef === userRef);
  const changes = new Map<string, { field: UnsavedField; changes: Record<string, unknown> }>();
  for (const field of fields) {
    const key = `${field.record} ${field.id}`;
    const earlier = changes.get(key)?.changes;
    changes.set(key, { field, changes: { ...earlier, [field.name]: field.value } });
  }
  return [...changes.values()].map(({ field, changes: all }) =>
    actionCreatorsByRecord[field.record](field.id, all, state),
  );
}
