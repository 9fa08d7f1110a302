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

let tellClosing: (event: object) => void;
const navigation = {
  addListener: (_: string, listener: typeof tellClosing) => {
    tellClosing = listener;
    return () => undefined;
  },
};
const mockClose = jest.fn(() => tellClosing({ data: { action: { type: 'RESET' } } }));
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
/** As the server has it. */
let kept: Guide;
let beforeSaving: () => void;
let afterSaving: () => unknown;

const change = createEditThunk<'guide', { guide: Guide }, object, void>(
  'guide',
  () => async () => {
    beforeSaving();
    return { payload: { guide: kept } };
  },
  ({ guide }) =>
    async () => {
      kept = guide;
      await afterSaving();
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

/** Opens the form, which somebody else has as well. */
function open(initialValues = found) {
  const { result, unmount } = renderHook(
    () =>
      useRecordForm({
        initialValues,
        checks: {},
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
    isTextBack: () => result.current.form.restoredDraft !== undefined,
    edit: (changes: Partial<Guide>) => act(() => result.current.form.setValues(changes)),
    save: () => act(() => result.current.submit.submit()),
    /** Doesn't wait for the answer. */
    send: () => act(async () => void result.current.submit.submit()),
  };
}

/** As its writer does. */
function close(form: ReturnType<typeof open>) {
  mockClose();
  form.unmount();
}

beforeEach(() => {
  store = createStore();
  setAppStore(store);
  kept = found;
  beforeSaving = () => undefined;
  afterSaving = beforeSaving;
  jest.clearAllMocks();
});

test.each([
  ['keeps the text when a swipe closes it', { type: 'POP' }, 'Paper is out.'],
  ['discards the text when its close button is tapped', { type: 'GO_BACK' }, found.description],
])('%s', (_, action, description) => {
  const form = open();
  form.edit({ description: 'Paper is out.' });
  tellClosing({ data: { action } });
  form.unmount();
  expect(open().getValues().description).toBe(description);
});

test('what somebody else has changed meanwhile stays', async () => {
  const form = open();
  kept = { ...found, title: 'Big Printer' };
  form.edit({ description: 'Paper is out.' });
  await form.save();
  expect(kept).toEqual({ title: 'Big Printer', price: 5, description: 'Paper is out.' });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('a text that somebody else has changed, too, comes back with both versions, and is saved the next time', async () => {
  const form = open();
  kept = { ...found, description: `${found.description}\n\nAsk Anna for staples.` };
  form.edit({ description: 'Paper is in the cupboard.\n\nToner is above.', title: 'Printers' });
  await form.save();
  const both = 'Paper is in the cupboard.\n\nToner is above.\n\nAsk Anna for staples.';
  expect(form.getValues()).toEqual({ ...found, title: 'Printers', description: both });
  expect(kept.title).toBe('Printer');
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text: expect.stringMatching(/both versions/) }));
  expect(mockClose).not.toHaveBeenCalled();

  await form.save();
  expect(kept).toEqual({ title: 'Printers', price: 5, description: both });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test.each([
  ['stayed open', false, false],
  ['has closed on its writer', true, false],
  ['has closed before its answer came', true, true],
])(
  'what arrived unheard from a form that %s is not taken for what somebody else has written',
  async (_, isClosed, isLate) => {
    let form = open();
    let fail = () => {};
    afterSaving = () =>
      new Promise((_, reject) => {
        fail = () => reject(new TypeError('Network request failed'));
      });
    form.edit({ description: 'Paper is out.', title: 'Printers' });
    await form.send();
    if (!isLate) await act(async () => fail());
    if (isClosed) {
      form.unmount();
      form = open(kept);
      expect(form.isTextBack()).toBe(false);
    }
    afterSaving = () => undefined;
    form.edit({ description: 'Paper is out. Sorry!', title: found.title });
    const saving = form.save();
    fail();
    await saving;
    expect(kept).toEqual({ ...found, description: 'Paper is out. Sorry!' });
    expect(mockClose).toHaveBeenCalledTimes(1);
  },
);

test('what fails after its form was closed is there again, though the form was opened and closed meanwhile', async () => {
  let fail = () => {};
  afterSaving = () =>
    new Promise((_, reject) => {
      fail = () => reject(new TypeError('Network request failed'));
    });
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  close(form);
  const next = open();
  expect(next.getValues()).toEqual(found);
  await act(async () => fail());
  close(next);
  const last = open();
  expect(last.getValues().description).toBe('Paper is out.');
  close(last);
  expect(open().getValues()).toEqual(found);
});

test('what was on its way from a closed form when the session ended is there for its writer', async () => {
  const signIn = () => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ann' } }));
  signIn();
  let fail = () => {};
  afterSaving = () =>
    new Promise((_, reject) => {
      fail = () => reject(new SilentError());
    });
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  close(form);
  store.dispatch(FETCH_FAILURE_UNAUTHORIZED());
  await act(async () => fail());
  signIn();
  expect(open().getValues().description).toBe('Paper is out.');
});

/** What is sent from now on arrives when the function is called. */
function delayArrival() {
  let arrive = () => {};
  afterSaving = () =>
    new Promise<void>((resolve) => {
      arrive = resolve;
    });
  return () => act(async () => arrive());
}

test.each([
  ['holds what has arrived begins anew', {}, found],
  ['holds something else since keeps that', { description: 'Ask Anna.' }, { ...found, description: 'Ask Anna.' }],
])('a form that a push has closed, and that is open again and %s', async (_, edited, expected) => {
  const arrive = delayArrival();
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  form.unmount();
  const next = open();
  next.edit(edited);
  await arrive();
  expect(next.getValues()).toEqual(expected);
  next.unmount();
  expect(open().getValues()).toEqual(expected);
});

test('a form that was saved while somebody typed on there begins anew, also where it has led to another page', async () => {
  mockClose.mockImplementationOnce(() => tellClosing({ data: { action: { type: 'NAVIGATE' } } }));
  const arrive = delayArrival();
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  form.edit({ description: 'Paper is out. Toner, too.' });
  await arrive();
  form.unmount();
  expect(open().getValues()).toEqual(found);
});

test('of what was never saved only a text is there again, and its form says so', async () => {
  const form = open();
  form.edit({ title: 'Printers', price: 99, description: 'Paper is out.' });
  form.unmount();
  kept = { ...found, price: 14 };
  const next = open(kept);
  expect(next.getValues()).toEqual({ ...kept, description: 'Paper is out.' });
  expect(next.isTextBack()).toBe(true);
  next.edit({ title: 'Big Printer' });
  await next.save();
  expect(kept).toEqual({ title: 'Big Printer', price: 14, description: 'Paper is out.' });
  expect(open(kept).isTextBack()).toBe(false);
});

test('who discards a text that is there again has what the record says', async () => {
  const form = open();
  form.edit({ description: 'Paper is out.' });
  form.unmount();
  kept = { ...found, description: 'Ask Anna.' };
  const next = open(kept);
  next.discardTexts();
  expect(next.getValues()).toEqual(kept);
  expect(next.isTextBack()).toBe(false);
  next.unmount();
  expect(open(kept).getValues()).toEqual(kept);
});

test('what a colleague has changed stays, though the same was tried from an earlier form in vain', async () => {
  const form = open();
  afterSaving = () => {
    kept = found;
    throw new TypeError('Network request failed');
  };
  form.edit({ title: 'Printers' });
  await form.save();
  close(form);
  const next = open();
  kept = { ...found, title: 'Printers' };
  afterSaving = () => undefined;
  next.edit({ description: 'Paper is out.' });
  await next.save();
  expect(kept).toEqual({ ...found, title: 'Printers', description: 'Paper is out.' });
});

test('who discards a text that has arrived unheard, and writes another one, has made both', async () => {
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
          initialValues: { description: '' },
          checks: {},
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
    await act(() => result.current.submit.submit());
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

test('pictures that were never saved are not there again', async () => {
  const save = jest.fn(async (_: object) => undefined);
  const openWith = (...keys: string[]) =>
    renderHook(
      () =>
        useRecordFormWithMedia({
          initialValues: { title: 'Printer' },
          checks: {},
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
  await act(() => next.result.current.submit.submit());
  const media = [{ key: 'own' }, { key: 'theirs' }];
  expect(save).toHaveBeenCalledWith(
    expect.objectContaining({ opened: { title: 'Printer', media }, edited: { title: 'Printer', media } }),
  );
});

test('of the pictures in a text only those come back that have arrived', async () => {
  jest.mocked(uploadMedia).mockImplementation(async (image, fetchTarget) => {
    const target = await fetchTarget({ type: image.file.name } as never);
    return image.file.name === 'one' ? target : new Promise(() => undefined);
  });
  const openGuide = () =>
    renderHook(
      () =>
        useRecordFormWithMedia({
          initialValues: { description: '' },
          checks: {},
          texts: ['description'],
          fetchTarget: async ({ type }) => ({ key: type, url: type }) as never,
          getFields: (values) => values,
          save: async () => undefined,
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

test('a form about what is something else by now closes without saving', async () => {
  const form = open();
  kept = { ...found, title: 'Projector' };
  form.edit({ price: 50 });
  await form.save();
  expect(kept).toEqual({ ...found, title: 'Projector' });
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'This was changed in the meantime. Check the latest version and try again.' }),
  );
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('what was written at length is there again after such a form has closed, over the record as it is by now', async () => {
  const form = open();
  kept = { ...found, price: 9 };
  form.edit({ description: 'Paper is out.', title: 'Printers' });
  await form.save();
  form.unmount();

  const next = open(kept);
  expect(next.getValues()).toEqual({ ...kept, description: 'Paper is out.' });
  kept = { ...kept, description: `${found.description}\n\nAsk Anna for staples.` };
  await next.save();
  expect(next.getValues().description).toBe('Paper is out.\n\nAsk Anna for staples.');
  await next.save();
  expect(kept).toEqual({ ...found, price: 9, description: next.getValues().description });
});
