import { MINUTE } from '@/data/dates/durations';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { fetchApi } from './fetchApi';
import { createListSearch } from './findCreatedRecord';
import { setAppStore } from './session';
import { storeUnconfirmedRequest } from './unconfirmedRequests';

const noon = Date.parse('2027-06-16T12:00:00Z');
const at = (time: number) => new Date(noon + time).toISOString();
afterEach(() => jest.useRealTimers());

test.each([
  ['right', 0],
  ['ten seconds fast', 10_000],
  ['five minutes slow', -5 * MINUTE],
  ['two days fast', 2880 * MINUTE],
])('finds only the record that the request has created when the device’s clock is %s', async (_, ahead) => {
  jest.useFakeTimers({ now: noon + ahead });
  const store = createStore();
  setAppStore(store);
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ben' } }));
  // Sets the server time through an unrelated response, 30 seconds earlier.
  const headers = { Date: new Date(noon).toUTCString() };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}', { headers }));
  await fetchApi('/credit_options/v1.0');
  jest.advanceTimersByTime(30_000);

  const unconfirmedRequest = storeUnconfirmedRequest('/credit_options/c1');
  const find = async (...records: object[]) =>
    store.dispatch(
      createListSearch(
        () => async () => records,
        () => true,
      )({}, unconfirmedRequest),
    );
  const mine = { date: at(30_400), userCreatedBy: { id: 'ben' } };
  const others = { date: at(30_300), userCreatedBy: { id: 'anna' } };
  expect(await find(others, { ...mine, date: at(20_000) }, { ...mine, deleteDate: at(40_000) })).toBeUndefined();
  expect(await find(others, mine)).toBe(mine);
  expect(storeUnconfirmedRequest('/credit_options/c1')).toHaveProperty('key', unconfirmedRequest.key);
});
