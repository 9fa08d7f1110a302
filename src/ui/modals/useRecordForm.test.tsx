import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { createEditThunk } from '@/data/api/createEditThunk';
import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { setAppStore } from '@/data/api/session';
import { SilentError } from '@/data/api/silentError';
import { uploadMedia } from '@/data/api/uploadMedia';
import { FETCH_GUIDE_CREATE_SUCCESS } from '@/data/store/actions/guides';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showAlert } from '@/platform/dialogs';
import type { ImageSelected } from '@/platform/photos/types';
import { useRecordForm, useRecordFormWithMedia } from './useRecordForm';

let emitBeforeRemove: (event: object) => void;
const navigation = {
  addListener: (_: string, listener: typeof emitBeforeRemove) => {
    emitBeforeRemove = listener;
    return () => undefined;
  },
};
const mockClose = jest.fn(() => emitBeforeRemove({ data: { action: { type: 'RESET' } } }));
jest.mock('@/ui/navigation/useCloseScreen', () => ({ useCloseScreen: () => mockClose }));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
jest.mock('@/data/api/uploadMedia');

interface Guide {
  title: string;
  price?: number;
  description: string;
}

const found: Guide = { title: 'Printer', price: 5, description: 'Paper is below.\n\nToner is above.' };
let store: ReturnType<typeof createStore>;
/** The record on the server. */
let serverGuide: Guide;
let beforeSaving: () => void;
let afterSaving: () => unknown;

const change = createEditThunk<'guide', { guide: Guide }, object, object>(
  'guide',
  () => async () => {
    beforeSaving();
    return { payload: { guide: serverGuide } };
  },
  ({ guide }) =>
    async () => {
      serverGuide = guide;
      await afterSaving();
      return {};
    },
  { texts: ['description'], prices: { price: ['title'] } },
);

const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContext.Provider value={navigation as never}>
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  </NavigationContext.Provider>
);

/** Opens the form for a record. Meanwhile, other users may change the record on the server. */
function open(record: Partial<Guide> = found) {
  const { result, unmount } = renderHook(
    () =>
      useRecordForm({
        record,
        initialValues: { ...found, ...record },
        validators: {},
        texts: ['description'],
        getFields: (values) => values,
        save: (edit) => change(edit)(((call: (...store: unknown[]) => unknown) => call()) as never, jest.fn()),
      }),
    { wrapper },
  );
  return {
    unmount,
    getValues: () => result.current.form.values,
    discardTexts: () => act(() => result.current.form.restoredDraft?.onDiscard()),
    hasRestoredDraft: () => result.current.form.restoredDraft !== undefined,
    edit: (changes: Partial<Guide>) => act(() => result.current.form.setValues(changes)),
    save: () => act(async () => void result.current.submit.submit()),
  };
}

/** Closes the form with its close button. */
function close(form: ReturnType<typeof open>) {
  mockClose();
  form.unmount();
}

beforeEach(() => {
  store = createStore();
  setAppStore(store);
  serverGuide = found;
  beforeSaving = () => undefined;
  afterSaving = beforeSaving;
  jest.clearAllMocks();
});

test.each([
  ['swipe', { type: 'POP' }, 'Paper is out.'],
  ['close button', { type: 'GO_BACK' }, found.description],
])(
  'restores an unsaved text if the form was closed with a swipe, but not with its close button (%s)',
  (_, action, description) => {
    const form = open();
    form.edit({ description: 'Paper is out.' });
    emitBeforeRemove({ data: { action } });
    form.unmount();
    expect(open().getValues().description).toBe(description);
  },
);

test('saving keeps fields that another user has changed in the meantime', async () => {
  const form = open();
  serverGuide = { ...found, title: 'Big Printer' };
  form.edit({ description: 'Paper is out.' });
  await form.save();
  expect(serverGuide).toEqual({ title: 'Big Printer', price: 5, description: 'Paper is out.' });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test.each([
  ['the user has only edited another field', { description: 'Paper is out.' }, {}, 5],
  ['the user has edited it', { price: 7 }, {}, 7],
  ['another user has set the field in the meantime', { description: 'Paper is out.' }, { price: 9 }, 9],
])('saves the default shown for an empty field (%s)', async (_, edited, changedMeanwhile, price) => {
  const { title, description } = found;
  serverGuide = { title, description };
  const form = open(serverGuide);
  expect(form.getValues().price).toBe(5);
  serverGuide = { ...serverGuide, ...changedMeanwhile };
  form.edit(edited);
  await form.save();
  expect(serverGuide).toEqual({ title, description, ...edited, price });
});

test('does not save a restored text immediately if another user has deleted the original in the meantime', async () => {
  const form = open();
  form.edit({ description: `${found.description}\n\nAsk Anna for staples.` });
  emitBeforeRemove({ data: { action: { type: 'POP' } } });
  form.unmount();
  serverGuide = { ...found, description: '' };
  const reopened = open(serverGuide);
  await reopened.save();
  expect(serverGuide.description).toBe('');
  expect(mockClose).not.toHaveBeenCalled();
});

test('merges a text that another user has also changed, and saves the merged text only on the next submit', async () => {
  const form = open();
  serverGuide = { ...found, description: `${found.description}\n\nAsk Anna for staples.` };
  form.edit({ description: 'Paper is in the cupboard.\n\nToner is above.', title: 'Printers' });
  await form.save();
  const both = 'Paper is in the cupboard.\n\nToner is above.\n\nAsk Anna for staples.';
  expect(form.getValues()).toEqual({ ...found, title: 'Printers', description: both });
  expect(serverGuide.title).toBe('Printer');
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text: expect.stringMatching(/both versions/) }));
  expect(mockClose).not.toHaveBeenCalled();

  await form.save();
  expect(serverGuide).toEqual({ title: 'Printers', price: 5, description: both });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

/** Returns a function that fails the next request and its retries, although the server has processed them. */
function loseResponses() {
  const error = new TypeError('Network request failed');
  let fail = () => {};
  afterSaving = () =>
    new Promise((_, reject) => {
      fail = () => {
        afterSaving = () => Promise.reject(error);
        reject(error);
      };
    });
  return () => act(async () => fail());
}

test.each([
  ['stayed open', false, false],
  ['was closed', true, false],
  ['was closed while the request was in flight', true, true],
])('saves again without a conflict after a lost response when the form %s', async (_, isClosed, isLate) => {
  let form = open();
  const fail = loseResponses();
  form.edit({ description: 'Paper is out.', title: 'Printers' });
  await form.save();
  if (!isLate) await fail();
  if (isClosed) {
    form.unmount();
    form = open(serverGuide);
    expect(form.hasRestoredDraft()).toBe(false);
  }
  if (isLate) await fail();
  afterSaving = () => undefined;
  form.edit({ description: 'Paper is out. Sorry!', title: found.title });
  await form.save();
  expect(serverGuide).toEqual({ ...found, description: 'Paper is out. Sorry!' });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('restores the text of a closed form when saving fails, even if the form was reopened in the meantime', async () => {
  const fail = loseResponses();
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.save();
  close(form);
  const next = open();
  await fail();
  close(next);
  const last = open();
  expect(last.getValues().description).toBe('Paper is out.');
  close(last);
  expect(open().getValues()).toEqual(found);
});

test('restores the text for the same user when the session expires while a closed form is being saved', async () => {
  const signIn = () => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ann' } }));
  signIn();
  let fail = () => {};
  afterSaving = () =>
    new Promise((_, reject) => {
      fail = () => reject(new SilentError());
    });
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.save();
  close(form);
  store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
  await act(async () => fail());
  signIn();
  expect(open().getValues().description).toBe('Paper is out.');
});

/** Delays the responses to the next requests until the returned function is called. */
function delayArrival() {
  let arrive = () => {};
  afterSaving = () =>
    new Promise<void>((resolve) => {
      arrive = resolve;
    });
  return () => act(async () => arrive());
}

test.each([
  ['without edits', {}, 'Paper is out.'],
  ['with another text', { description: 'Ask Anna.' }, 'Ask Anna.'],
])('a form that was reopened during a save keeps only its own edits afterwards (%s)', async (_, edited, expected) => {
  const arrive = delayArrival();
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.save();
  form.unmount();
  const next = open();
  next.edit(edited);
  await arrive();
  next.unmount();
  const last = open(serverGuide);
  expect(last.getValues().description).toBe(expected);
  expect(last.hasRestoredDraft()).toBe('description' in edited);
});

test('discards the draft after saving, even if the user edited the text while the request was in flight', async () => {
  mockClose.mockImplementationOnce(() => emitBeforeRemove({ data: { action: { type: 'NAVIGATE' } } }));
  const arrive = delayArrival();
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.save();
  form.edit({ description: 'Paper is out. Toner, too.' });
  await arrive();
  form.unmount();
  expect(open().getValues()).toEqual(found);
});

test('restores only the long text of an unsaved form, and shows a notice', async () => {
  const form = open();
  form.edit({ title: 'Printers', price: 99, description: 'Paper is out.' });
  form.unmount();
  serverGuide = { ...found, price: 14 };
  const next = open(serverGuide);
  expect(next.getValues()).toEqual({ ...serverGuide, description: 'Paper is out.' });
  expect(next.hasRestoredDraft()).toBe(true);
  next.edit({ title: 'Big Printer' });
  await next.save();
  expect(serverGuide).toEqual({ title: 'Big Printer', price: 14, description: 'Paper is out.' });
  expect(open(serverGuide).hasRestoredDraft()).toBe(false);
});

test("shows the record's text again when the user discards the restored draft", async () => {
  const form = open();
  form.edit({ description: 'Paper is out.' });
  form.unmount();
  serverGuide = { ...found, description: 'Ask Anna.' };
  const next = open(serverGuide);
  next.discardTexts();
  expect(next.getValues()).toEqual(serverGuide);
  expect(next.hasRestoredDraft()).toBe(false);
  next.unmount();
  expect(open(serverGuide).getValues()).toEqual(serverGuide);
});

test("keeps another user's change when an earlier attempt to save the same value has failed", async () => {
  const form = open();
  afterSaving = () => {
    serverGuide = found;
    throw new TypeError('Network request failed');
  };
  form.edit({ title: 'Printers' });
  await form.save();
  close(form);
  const next = open();
  serverGuide = { ...found, title: 'Printers' };
  afterSaving = () => undefined;
  next.edit({ description: 'Paper is out.' });
  await next.save();
  expect(serverGuide).toEqual({ ...found, title: 'Printers', description: 'Paper is out.' });
});

test('creates a second record instead of changing the first when the user has discarded the restored draft', async () => {
  const guides: object[] = [];
  const create = createNewRecordThunk<'guide', Guide & { id: string }>({
    name: 'guide',
    recordsPath: '/guides',
    success: FETCH_GUIDE_CREATE_SUCCESS as never,
  });
  const openNew = () =>
    renderHook(
      () =>
        useRecordForm({
          record: undefined,
          initialValues: { description: '' },
          validators: {},
          texts: ['description'],
          getFields: (values) => ({ ...values, organizationRef: 'pier' }),
          save: (edit) => store.dispatch(create(edit)),
        }),
      { wrapper },
    );
  let isLost = true;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method, body } = {}) => {
    const { guide } = JSON.parse(String(body ?? '{}'));
    if (method === 'POST') guides.push({ ...guide, id: String(guides.length) });
    if (method === 'PUT') Object.assign(guides[Number(String(url).split('/').at(-1))]!, guide);
    if (isLost) throw new TypeError('Network request failed');
    return new Response(JSON.stringify(method ? { guide: guides.at(-1) } : { guides }));
  });
  const write = async ({ result }: ReturnType<typeof openNew>, description: string) => {
    act(() => result.current.form.setValues({ description }));
    await act(async () => void result.current.submit.submit());
  };
  const first = openNew();
  await write(first, 'Where the paper is');
  first.unmount();
  const next = openNew();
  act(() => next.result.current.form.restoredDraft?.onDiscard());
  isLost = false;
  await write(next, 'How to get in');
  expect(guides).toMatchObject([{ description: 'Where the paper is' }, { description: 'How to get in' }]);
});

test('does not restore unsaved changes to the pictures of a record', async () => {
  const save = jest.fn(async (_: object) => ({}));
  const openWith = (...keys: string[]) =>
    renderHook(
      () =>
        useRecordFormWithMedia({
          record: {},
          initialValues: { title: 'Printer' },
          validators: {},
          media: keys.map((key) => ({ key })),
          fetchTarget: jest.fn(),
          getFields: (values, media) => ({ ...values, media }),
          save,
        }),
      { wrapper },
    );
  const { result, unmount } = openWith('own');
  act(() => result.current.uploads.remove({ id: 'stored 0' }));
  unmount();
  const next = openWith('own', 'theirs');
  await act(async () => void next.result.current.submit.submit());
  const media = [{ key: 'own' }, { key: 'theirs' }];
  expect(save).toHaveBeenCalledWith(
    expect.objectContaining({ opened: { title: 'Printer', media }, edited: { title: 'Printer', media } }),
  );
});

test('restores a text without the pictures whose upload had not finished', async () => {
  jest.mocked(uploadMedia).mockImplementation(async (image, fetchTarget) => {
    const target = await fetchTarget({ type: image.file.name } as never);
    return image.file.name === 'one' ? target : new Promise(() => undefined);
  });
  const openGuide = () =>
    renderHook(
      () =>
        useRecordFormWithMedia({
          record: {},
          initialValues: { description: '' },
          validators: {},
          texts: ['description'],
          fetchTarget: async ({ type }) => ({ key: type, url: type }) as never,
          getFields: (values) => values,
          save: async () => ({}),
        }),
      { wrapper },
    );
  const { result, unmount } = openGuide();
  for (const name of ['one', 'two'])
    await act(async () => result.current.uploads.add({ file: { name } } as ImageSelected));
  await act(async () => result.current.form.setValues({ description: 'See ![](one) and ![](two)' }));
  unmount();
  expect(openGuide().result.current.form.values.description).toBe('See ![](one) and ');
});

test('closes without saving when another user has changed a field that the edited price depends on', async () => {
  const form = open();
  serverGuide = { ...found, title: 'Projector' };
  form.edit({ price: 50 });
  await form.save();
  expect(serverGuide).toEqual({ ...found, title: 'Projector' });
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'This was changed in the meantime. Check the latest version and try again.' }),
  );
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('restores the long text into the latest version of the record after a conflict has closed the form', async () => {
  const form = open();
  serverGuide = { ...found, price: 9 };
  form.edit({ description: 'Paper is out.', title: 'Printers' });
  await form.save();
  form.unmount();

  const next = open(serverGuide);
  expect(next.getValues()).toEqual({ ...serverGuide, description: 'Paper is out.' });
  serverGuide = { ...serverGuide, description: `${found.description}\n\nAsk Anna for staples.` };
  await next.save();
  expect(next.getValues().description).toBe('Paper is out.\n\nAsk Anna for staples.');
  await next.save();
  expect(serverGuide).toEqual({ ...found, price: 9, description: next.getValues().description });
});
