/*
 * Runs record creation against a mocked `fetch`, with responses that get lost between attempts.
 * The attempts share the draft `d1`, which lets a later save find the record of an earlier one.
 * The tests then check what reached the server: an update, a new record, or nothing.
 */
import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';
import { createStore } from '@/data/store/createStore';
import { createNewRecordThunk } from './createNewRecordThunk';
import { EXCEPTION_CREATED_BEFORE } from './exceptions';
import { setAppStore } from './session';
import { setOpenScreens } from './unconfirmedRequests';

test('keeps fields that the list response omits when a retry updates the record', async () => {
  const create = createNewRecordThunk({ name: 'guide', recordsPath: '/guides', success: FETCH_GUIDE_CREATE_SUCCESS });
  let isOffline = true;
  const bodies: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, { body } = {}) => {
    if (body) bodies.push(JSON.parse(String(body)));
    if (isOffline) throw new TypeError('Network request failed');
    // One body answers both the list search and the update. Its list entry has no `description`,
    // so the last request can only get that field from the edited values.
    return new Response('{"guide":{"id":"g1"},"guides":[{"id":"g1","organizationRef":"pier","title":"Printr"}]}');
  });
  const store = createStore();
  setAppStore(store);
  const save = (title: string) =>
    store.dispatch(create({ edited: { organizationRef: 'pier', title, description: 'No paper' }, draft: 'd1' }));
  await expect(save('Printr')).rejects.toThrow('Network request failed');
  isOffline = false;
  await save('Printer');
  expect(bodies.at(-1)).toEqual({
    guide: { id: 'g1', organizationRef: 'pier', title: 'Printer', description: 'No paper' },
  });
});

test('updates an already created record only when the same screen retries', async () => {
  const create = createNewRecordThunk({ name: 'guide', recordsPath: '/guides', success: FETCH_GUIDE_CREATE_SUCCESS });
  const guides: { id: string; title: string }[] = [];
  let isLost = true;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, { method, body } = {}) => {
    const { guide } = JSON.parse(String(body ?? '{}'));
    if (method === 'POST') guides.push({ ...guide, id: String(guides.length) });
    if (method === 'PUT') Object.assign(guides.find(({ id }) => id === guide.id)!, guide);
    // Throws only after the change is stored, so the server has the record although the app sees a
    // failure.
    if (isLost) throw new TypeError('Network request failed');
    return new Response(JSON.stringify({ guide: guides.at(-1), guides }));
  });
  const store = createStore();
  setAppStore(store);
  const saveFrom = (screen: string, title: string) => {
    setOpenScreens(['page', screen]);
    return store.dispatch(create({ edited: { organizationRef: 'pier', title }, draft: 'd1' }));
  };
  await expect(saveFrom('form', 'Printr')).rejects.toThrow('Network request failed');
  // The search for the earlier record fails too, so nothing is posted and `Printr` stays the only
  // guide.
  await expect(saveFrom('form', 'Printer')).rejects.toThrow('Network request failed');
  isLost = false;
  await expect(saveFrom('next form', 'Keys')).rejects.toMatchObject({ type: EXCEPTION_CREATED_BEFORE });
  expect(guides).toMatchObject([{ title: 'Printr' }]);

  // The rejected save has removed the earlier attempts, so the same call now finds none and
  // creates a second guide.
  await saveFrom('next form', 'Keys');
  expect(guides).toMatchObject([{ title: 'Printr' }, { title: 'Keys' }]);
  isLost = true;
  await expect(saveFrom('form', 'Rooms')).rejects.toThrow('Network request failed');
  isLost = false;
  await saveFrom('form', 'Desks');
  // `Rooms` was stored with id 2 before its response got lost. The retry from the same screen
  // renames that guide, so one entry follows the first two.
  expect(guides.slice(2)).toMatchObject([{ title: 'Desks' }]);
});
