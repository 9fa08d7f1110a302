import type { Notification } from '@/data/records/notification';
import type { NotificationSettings } from '@/data/records/notificationSettings';
import {
  FETCH_NOTIFICATIONS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS,
  FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS,
} from './actions/notifications';
import { trackRequest, untrackRequest } from './changes';
import { createStore } from './createStore';

const answer = (ids: string, searchQueryNext?: string, meta = {}) =>
  FETCH_NOTIFICATIONS_GET_SUCCESS({
    payload: { notifications: [...ids].map((id) => ({ id }) as Notification), searchQueryNext },
    meta,
  });

test('ignores the next page if the list was refetched in the meantime', () => {
  const store = createStore();
  const getState = () => {
    const { notifications, searchQueryNext } = store.getState().notificationsReducers;
    return [notifications.map(({ id }) => id).join(''), searchQueryNext];
  };
  store.dispatch(answer('edc', 'offset=3'));
  store.dispatch(answer('cb', 'offset=5', { searchQueryNext: 'offset=3', lastId: 'c' }));
  expect(getState()).toEqual(['edcb', 'offset=5']);

  store.dispatch(answer('fed', 'offset=3'));
  store.dispatch(answer('a', undefined, { searchQueryNext: 'offset=5', lastId: 'b' }));
  expect(getState()).toEqual(['fed', 'offset=3']);
});

test('a stale response does not undo a change of the settings', () => {
  const store = createStore();
  const settings = (paymentFailed: boolean) => ({ invoice: { paymentFailed } }) as NotificationSettings;
  const trackedRequest = trackRequest();
  store.dispatch(FETCH_NOTIFICATIONS_SETTINGS_UPDATE_SUCCESS({ payload: settings(false) }));
  store.dispatch({ ...FETCH_NOTIFICATIONS_SETTINGS_GET_SUCCESS({ payload: settings(true) }), trackedRequest });
  untrackRequest(trackedRequest);
  expect(store.getState().notificationsReducers.settings).toEqual(settings(false));
});
