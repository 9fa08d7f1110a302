import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';
import { createStore } from '@/data/store/createStore';
import { connectSession } from './session';
import { storeCreate } from './storeCreate';

test('keeps fields that the list omits when a retry updates the existing record', async () => {
  const create = storeCreate({ name: 'guide', recordsPath: '/guides', success: FETCH_GUIDE_CREATE_SUCCESS });
  let isOffline = true;
  const bodies: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, { body } = {}) => {
    if (body) bodies.push(JSON.parse(String(body)));
    if (isOffline) throw new TypeError('Network request failed');
    return new Response('{"guide":{"id":"g1"},"guides":[{"id":"g1","organizationRef":"pier","title":"Printr"}]}');
  });
  const store = createStore();
  connectSession(store);
  const save = (title: string) =>
    store.dispatch(create({ edited: { organizationRef: 'pier', title, description: 'No paper' }, draft: 'd1' }));
  await expect(save('Printr')).rejects.toThrow('Network request failed');
  isOffline = false;
  await save('Printer');
  expect(bodies.at(-1)).toEqual({
    guide: { id: 'g1', organizationRef: 'pier', title: 'Printer', description: 'No paper' },
  });
});
