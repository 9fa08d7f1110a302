import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { stateTransformer } from './createCrashReportStoreEnhancer';

test('a crash report identifies the app and the user, but contains no other data of the store', () => {
  const store = createStore();
  const network = { id: 'n1', title: 'Harbor', description: 'long', privacy: 'long', terms: 'long' };
  expect(stateTransformer(store.getState()).networkReducers.network).toEqual({});
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: network as never } }));
  store.dispatch(
    FETCH_SETTINGS_GET_SUCCESS({
      payload: { userRef: 'u1', email: 'a@b.example', user: { id: 'u1', about: 'Hi', phoneNumber: '1' } },
    }),
  );
  expect(stateTransformer(store.getState())).toEqual({
    networkReducers: { network: { id: 'n1', title: 'Harbor' } },
    settingsReducers: { isViewerKnown: true, settings: { userRef: 'u1' }, onboardingSuccess: false },
  });
});
