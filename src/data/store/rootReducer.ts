import { withPaymentOutcomes } from '@/data/money/reportedPayments';
import { PAYMENT_OUTCOME_REPORTED } from './actions/paymentOutcomes';
import { getActionsSince, type TrackedRequest } from './changes';
import type { StoreAction } from './defineAction';
import {
  SETTINGS_USER_REF_LOGGED_IN,
  SETTINGS_USER_REF_RESET,
  type Slice,
  STORE_PURGE,
  STORE_RESTORE,
} from './defineSlice';
import { activitiesReducers } from './slices/activitiesReducers';
import { badgesReducers } from './slices/badgesReducers';
import { billItemsReducers } from './slices/billItemsReducers';
import { billsReducers } from './slices/billsReducers';
import {
  benefitCategoriesReducers,
  benefitsReducers,
  productCategoriesReducers,
  productsReducers,
} from './slices/catalogReducers';
import { chatMessagesReducers } from './slices/chatMessagesReducers';
import { chatsReducers } from './slices/chatsReducers';
import { companiesReducers } from './slices/companiesReducers';
import { creditOptionsReducers } from './slices/creditOptionsReducers';
import { deskBookingsReducers } from './slices/deskBookingsReducers';
import { desksReducers } from './slices/desksReducers';
import { draftsReducers } from './slices/draftsReducers';
import { eventsReducers } from './slices/eventsReducers';
import { eventUsersReducers } from './slices/eventUsersReducers';
import { guidesReducers } from './slices/guidesReducers';
import { integrationAccountsReducers } from './slices/integrationAccountsReducers';
import { intlReducers } from './slices/intlReducers';
import { kisiLocksReducers } from './slices/kisiLocksReducers';
import { membershipRequestsReducers } from './slices/membershipRequestsReducers';
import { membershipsReducers } from './slices/membershipsReducers';
import { networkReducers } from './slices/networkReducers';
import { notificationsReducers } from './slices/notificationsReducers';
import { organizationsReducers } from './slices/organizationsReducers';
import { paymentOutcomesReducers } from './slices/paymentOutcomesReducers';
import { plansReducers } from './slices/plansReducers';
import { roomBookingsReducers } from './slices/roomBookingsReducers';
import { roomsReducers } from './slices/roomsReducers';
import { settingsReducers } from './slices/settingsReducers';
import { supportReducers } from './slices/supportReducers';
import { unconfirmedRequestsReducers } from './slices/unconfirmedRequestsReducers';
import { usersReducers } from './slices/usersReducers';
import { visitorsReducers } from './slices/visitorsReducers';
import { widgetsReducers } from './slices/widgetsReducers';

/** All slices, by their name in the store and in the device's storage. */
export const slices = {
  activitiesReducers,
  badgesReducers,
  benefitCategoriesReducers,
  benefitsReducers,
  billItemsReducers,
  billsReducers,
  chatMessagesReducers,
  chatsReducers,
  companiesReducers,
  creditOptionsReducers,
  deskBookingsReducers,
  desksReducers,
  draftsReducers,
  eventsReducers,
  eventUsersReducers,
  guidesReducers,
  integrationAccountsReducers,
  unconfirmedRequestsReducers,
  intlReducers,
  kisiLocksReducers,
  membershipRequestsReducers,
  membershipsReducers,
  networkReducers,
  notificationsReducers,
  organizationsReducers,
  paymentOutcomesReducers,
  plansReducers,
  productCategoriesReducers,
  productsReducers,
  roomBookingsReducers,
  roomsReducers,
  settingsReducers,
  supportReducers,
  usersReducers,
  visitorsReducers,
  widgetsReducers,
};

export type RootState = { [Name in keyof typeof slices]: ReturnType<(typeof slices)[Name]> };

/** Runs all slices. If the signed-in user has changed, a second action removes the data of the previous user. */
export function rootReducer(state: RootState | undefined, action: StoreAction): RootState {
  const next = reduceSlices(state, action);
  if (action.type === PAYMENT_OUTCOME_REPORTED.type)
    return withPaymentOutcomes(next, next.paymentOutcomesReducers.reports);
  if (action.type === STORE_RESTORE.type || action.type === STORE_PURGE.type) return next;

  const userBefore = state?.settingsReducers.settings.userRef;
  const userNow = next.settingsReducers.settings.userRef;
  if (userBefore === userNow) return next;
  return reduceSlices(
    next,
    userBefore || !userNow ? SETTINGS_USER_REF_RESET() : SETTINGS_USER_REF_LOGGED_IN({ userRef: userNow }),
  );
}

function reduceSlices(state: RootState | undefined, action: StoreAction): RootState {
  const next: Record<string, unknown> = {};
  let hasChanged = !state;
  for (const name of Object.keys(slices) as (keyof RootState)[]) {
    next[name] = reduceSlice(slices[name] as Slice<object>, state?.[name], action);
    hasChanged ||= next[name] !== state?.[name];
  }
  return hasChanged ? (next as RootState) : state!;
}

/**
 * If the action is a response that changes the slice, applies newer actions again, because the response may undo them.
 */
function reduceSlice<State extends object>(slice: Slice<State>, state: State | undefined, action: StoreAction): State {
  const next = slice(state, action);
  const { trackedRequest } = action as StoreAction & { trackedRequest?: TrackedRequest };
  return trackedRequest && next !== state ? getActionsSince(trackedRequest).reduce(slice, next) : next;
}
