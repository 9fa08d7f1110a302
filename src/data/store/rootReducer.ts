import type { StoreAction } from './defineAction';
import { SETTINGS_USER_REF_LOGGED_IN, SETTINGS_USER_REF_RESET, STORE_PURGE, STORE_RESTORE } from './defineSlice';
import { badgesReducers } from './slices/badgesReducers';
import { chatMessagesReducers } from './slices/chatMessagesReducers';
import { chatsReducers } from './slices/chatsReducers';
import { companiesReducers } from './slices/companiesReducers';
import { intlReducers } from './slices/intlReducers';
import { membershipRequestsReducers } from './slices/membershipRequestsReducers';
import { membershipsReducers } from './slices/membershipsReducers';
import { networkReducers } from './slices/networkReducers';
import { organizationsReducers } from './slices/organizationsReducers';
import { settingsReducers } from './slices/settingsReducers';
import { usersReducers } from './slices/usersReducers';

/** Every slice of the store, by the name under which it is read and kept. */
export const slices = {
  badgesReducers,
  chatMessagesReducers,
  chatsReducers,
  companiesReducers,
  intlReducers,
  membershipRequestsReducers,
  membershipsReducers,
  networkReducers,
  organizationsReducers,
  settingsReducers,
  usersReducers,
};

export type RootState = { [Name in keyof typeof slices]: ReturnType<(typeof slices)[Name]> };

/** Runs every slice, and once more when the signed-in user changed: what belonged to the former one goes. */
export function rootReducer(state: RootState | undefined, action: StoreAction): RootState {
  const next = reduceSlices(state, action);
  if (action.type === STORE_RESTORE.type || action.type === STORE_PURGE.type) return next;

  const userBefore = state?.settingsReducers.settings.userRef;
  const userNow = next.settingsReducers.settings.userRef;
  if (userBefore === userNow) return next;
  return reduceSlices(next, userBefore || !userNow ? SETTINGS_USER_REF_RESET() : SETTINGS_USER_REF_LOGGED_IN());
}

function reduceSlices(state: RootState | undefined, action: StoreAction): RootState {
  const next: Record<string, unknown> = {};
  let hasChanged = !state;
  for (const name of Object.keys(slices) as (keyof RootState)[]) {
    next[name] = slices[name](state?.[name] as never, action);
    hasChanged ||= next[name] !== state?.[name];
  }
  return hasChanged ? (next as RootState) : state!;
}
