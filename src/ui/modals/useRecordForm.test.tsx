import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { storeChange } from '@/data/api/storeChange';
import type { Photo, PhotoArea } from '@/data/hooks/usePhotoUpload';
import type { Media } from '@/data/records/media';
import { showAlert } from '@/platform/dialogs';
import { postFile } from '@/platform/files';
import { useRecordForm, useRecordFormWithMedia, useRecordFormWithPhoto } from './useRecordForm';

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
jest.mock('@/platform/files', () => ({ postFile: jest.fn() }));

interface Guide {
  title: string;
  price?: number;
  description: string;
}

const found: Guide = { title: 'Printer', price: 5, description: 'Paper is below.\n\nToner is above.' };
/** As the server has it. */
let kept: Guide;
let beforeSaving: () => void;
let afterSaving: () => unknown;

const change = storeChange<'guide', { guide: Guide }, object, void>(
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
    <IntlProvider locale="en">{children}</IntlProvider>
  </NavigationContext.Provider>
);

/** Opens the form, which somebody else has as well. */
function open(record: { values: Guide; opened?: Guide; proposed?: Partial<Guide> } = { values: found }) {
  const { result, unmount } = renderHook(
    () =>
      useRecordForm({
        ...record,
        checks: {},
        getFields: (values) => values,
        save: (edit) => change(edit)(((call: (...store: unknown[]) => unknown) => call()) as never, jest.fn()),
      }),
    { wrapper },
  );
  return {
    unmount,
    getValues: () => result.current.form.values,
    edit: (changes: Partial<Guide>) => act(() => result.current.form.change(changes)),
    save: () => act(() => result.current.submit.submit()),
    /** Doesn't wait for the answer. */
    send: () => act(async () => void result.current.submit.submit()),
  };
}

beforeEach(() => {
  kept = found;
  beforeSaving = () => undefined;
  afterSaving = beforeSaving;
  jest.clearAllMocks();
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
  ['stayed open', false],
  ['has closed on its writer', true],
])('what arrived unheard from a form that %s is not taken for what somebody else has written', async (_, isClosed) => {
  let form = open();
  afterSaving = () => {
    throw new TypeError('Network request failed');
  };
  form.edit({ description: 'Paper is out.', title: 'Printers' });
  await form.save();
  if (isClosed) {
    form.unmount();
    form = open();
  }
  beforeSaving = afterSaving;
  form.edit({ description: 'Paper is out. Sorry!' });
  await form.save();
  expect(kept).toMatchObject({ description: 'Paper is out.', title: 'Printers' });

  beforeSaving = () => undefined;
  afterSaving = beforeSaving;
  form.edit({ title: found.title });
  await form.save();
  expect(kept).toEqual({ ...found, description: 'Paper is out. Sorry!' });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('what has arrived from a form that closed before its answer came is not taken for what somebody else has written', async () => {
  afterSaving = () => new Promise(() => undefined);
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  form.unmount();
  const next = open();
  next.edit({ description: 'Paper is out. Sorry!' });
  afterSaving = () => undefined;
  await next.save();
  expect(kept.description).toBe('Paper is out. Sorry!');
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('what fails after its form was closed is there again, though the form was opened and closed meanwhile', async () => {
  let fail = () => {};
  afterSaving = () =>
    new Promise((_, reject) => {
      fail = () => reject(new TypeError('Network request failed'));
    });
  const form = open();
  form.edit({ description: 'Paper is out.' });
  await form.send();
  const close = (each: typeof form) => {
    mockClose();
    each.unmount();
  };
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

test('a form that comes back after somebody else has changed the record leaves that alone', async () => {
  const openWithRecord = () => open({ values: kept, opened: kept });
  const form = openWithRecord();
  form.edit({ description: 'Paper is out.' });
  form.unmount();
  kept = { ...found, title: 'Big Printer' };
  await openWithRecord().save();
  expect(kept).toEqual({ title: 'Big Printer', price: 5, description: 'Paper is out.' });
});

test('a picture that somebody else has added since is not taken out by a form that comes back', async () => {
  const save = jest.fn(async (_: object) => undefined);
  const openWith = (stored: Media[]) =>
    renderHook(
      () =>
        useRecordFormWithMedia({
          values: { title: 'Printer' },
          checks: {},
          media: stored,
          fetchTarget: jest.fn(),
          getFields: (values, media) => ({ ...values, media }),
          save,
        }),
      { wrapper },
    );
  const [own, theirs] = [{ key: 'own' }, { key: 'theirs' }];
  const { result, unmount } = openWith([own]);
  act(() => result.current.form.change({ title: 'Printers' }));
  unmount();
  const next = openWith([own, theirs]);
  await act(() => next.result.current.submit.submit());
  expect(save).toHaveBeenCalledWith(
    expect.objectContaining({
      opened: { title: 'Printer', media: [own] },
      edited: { title: 'Printers', media: [own] },
    }),
  );
});

test('a form that comes back has the photo that was picked for it, or none where that was taken out', async () => {
  jest.mocked(postFile).mockResolvedValue({ status: 204, text: '' });
  const save = jest.fn(async (_: object) => undefined);
  const openWith = (photo?: Photo) =>
    renderHook(
      () =>
        useRecordFormWithPhoto({
          values: { title: 'Printer' },
          checks: {},
          photo,
          fetchTarget: async () => ({ key: 'picked', uploadUrl: '/storage', uploadUrlFields: {} }),
          getFields: (values, imageKey) => ({ ...values, imageKey }),
          save,
        }),
      { wrapper },
    );
  const comeBack = async (photo: Photo | undefined, change: (area: PhotoArea) => void) => {
    const { result, unmount } = openWith(photo);
    await act(async () => change(result.current.photoArea));
    unmount();
    const next = openWith(photo);
    const { url } = next.result.current.photoArea;
    await act(() => next.result.current.submit.submit());
    return [url, save.mock.lastCall?.[0]];
  };
  const file = { name: 'a.jpg', type: 'image/jpeg', uri: 'file:a.jpg', size: 1 };
  expect(await comeBack(undefined, (area) => area.onPhotoUploadTap({ file, width: 1, height: 1 }))).toEqual([
    'file:a.jpg',
    expect.objectContaining({ edited: { title: 'Printer', imageKey: 'picked' } }),
  ]);
  expect(await comeBack({ key: 'own', url: 'own.jpg' }, (area) => area.onPhotoDeleteTap())).toEqual([
    undefined,
    expect.objectContaining({
      opened: { title: 'Printer', imageKey: 'own' },
      edited: { title: 'Printer', imageKey: null },
    }),
  ]);
});

test('a form about what is something else by now closes without saving', async () => {
  const form = open();
  kept = { ...found, title: 'Projector' };
  form.edit({ price: 50 });
  await form.save();
  expect(kept).toEqual({ ...found, title: 'Projector' });
  expect(showAlert).toHaveBeenCalledWith(
    expect.objectContaining({ text: 'This has changed. Check it and try again.' }),
  );
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('what was written at length is there again after such a form has closed, over the record as it is by now', async () => {
  const form = open();
  kept = { ...found, price: 9 };
  form.edit({ description: 'Paper is out.', title: 'Printers' });
  await form.save();
  form.unmount();

  const next = open({ values: kept });
  expect(next.getValues()).toEqual({ ...kept, description: 'Paper is out.' });
  kept = { ...kept, description: `${found.description}\n\nAsk Anna for staples.` };
  await next.save();
  expect(next.getValues().description).toBe('Paper is out.\n\nAsk Anna for staples.');
  await next.save();
  expect(kept).toEqual({ ...found, price: 9, description: next.getValues().description });
});

test.each([
  ['as it is by now where nobody has chosen it', {}, 9],
  ['as it was chosen', { price: 7 }, 7],
])('what follows the clock is back %s', (_, choice, price) => {
  const form = open();
  form.edit({ title: 'Printers', ...choice });
  form.unmount();
  const next = open({ values: found, proposed: { price: 9 } });
  expect(next.getValues()).toEqual({ ...found, title: 'Printers', price });
  mockClose();
  next.unmount();
});

test('a form that has closed on its writer is back with what they have written, and without what they have emptied', () => {
  const form = open();
  form.edit({ title: 'Printers', price: undefined });
  form.unmount();
  expect(open().getValues()).toEqual({ title: 'Printers', price: undefined, description: found.description });
});
