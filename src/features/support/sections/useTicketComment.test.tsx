import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { fetchApi } from '@/data/api/fetchApi';
import { fetchFileUpload } from '@/data/api/fetchFileUpload';
import { setAppStore } from '@/data/api/session';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showAlert, showConfirmation } from '@/platform/dialogs';
import { useTicketComment } from './useTicketComment';

jest.mock('@/data/api/fetchApi');
jest.mock('@/data/api/fetchFileUpload');
jest.mock('@/platform/dialogs');

const response = (body: object, status = 200) => ({ ok: status < 300, status, json: () => body }) as never;
/** Mocks the response to new comments. Requests for the ticket return it without comments. */
const mockCommentResponse = (outcome: () => Promise<never>) =>
  jest
    .mocked(fetchApi)
    .mockImplementation(async (_, options) =>
      options ? outcome() : response({ ticket: { id: 'one' }, activities: [] }),
    );
const photo = { file: { name: 'a.jpg', type: 'image/jpeg', uri: 'file:a.jpg', size: 1 }, width: 3, height: 2 };

const use = () => {
  const store = createStore();
  setAppStore(store);
  const addListener = jest.fn((_: string, onBeforeRemove: (event: object) => void) => () => onBeforeRemove);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationContext.Provider value={{ addListener, isFocused: () => true } as never}>
        <IntlProvider locale="en">{children}</IntlProvider>
      </NavigationContext.Provider>
    </Provider>
  );
  const open = () => renderHook(() => useTicketComment('one'), { wrapper });
  const { result, unmount } = open();
  const goBack = () => {
    for (const [, onBeforeRemove] of addListener.mock.calls) onBeforeRemove({ data: { action: { type: 'GO_BACK' } } });
    unmount();
  };
  return { result, store, open, goBack };
};

beforeEach(() => jest.clearAllMocks());

test('empties the field while a comment is being sent, and brings back one that has failed', async () => {
  const { result } = use();
  const send = async (during: string | undefined, outcome: () => Promise<never>) => {
    mockCommentResponse(outcome);
    await act(async () => {
      const sending = result.current.sendText();
      if (during) result.current.setText(during);
      await sending;
    });
    return result.current.text;
  };
  const succeed = async () => response({ activity: { id: '1', ticketRef: 'one' } });
  const fail = () => Promise.reject(new TypeError());
  act(() => result.current.setText('Hello'));
  expect(await send(undefined, fail)).toBe('Hello');
  expect(showAlert).not.toHaveBeenCalled();
  expect(await send('Hello again', fail)).toBe('Hello again');
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(await send(undefined, succeed)).toBe('Hello');
  expect(await send('Bye', succeed)).toBe('Bye');
});

test('shows an error when a comment fails after the user has left the page, and restores its text', async () => {
  const { result, store, open, goBack } = use();
  act(() => void store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'anna' } })));
  let fail = () => {};
  mockCommentResponse(
    () =>
      new Promise((_, reject) => {
        fail = () => reject(new TypeError('Network request failed'));
      }),
  );
  act(() => result.current.setText('Hello'));
  await act(async () => void result.current.sendText());
  goBack();
  await act(async () => fail());
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(open().result.current.text).toBe('Hello');
});

test('keeps the draft when the user leaves the page, until the comment is sent', async () => {
  const { result, store, open, goBack } = use();
  act(() => void store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'anna' } })));
  let arrive = () => {};
  jest.mocked(fetchApi).mockImplementation(async (path, options) => {
    if (path.endsWith('upload_url')) return response({ media: { key: 'key' } });
    await new Promise<void>((resolve) => {
      arrive = resolve;
    });
    return response({ activity: { id: '1', ticketRef: 'one', ...JSON.parse(String(options?.body)).activity } });
  });
  act(() => result.current.setText('Hello'));
  await act(async () => void result.current.sendMedia(photo));
  goBack();
  await act(async () => arrive());
  expect(store.getState().supportReducers.activities).toHaveLength(1);

  const later = open();
  expect(later.result.current.text).toBe('Hello');
  await act(async () => void later.result.current.sendText());
  later.unmount();
  const latest = open();
  await act(async () => arrive());
  expect(latest.result.current.text).toBe('');
});

test('offers to retry when the connection fails during an upload, but not when the server rejects the file', async () => {
  const { result, store } = use();
  jest
    .mocked(fetchApi)
    .mockImplementation(async (path) =>
      response(path.endsWith('upload_url') ? { media: { key: 'key' } } : { activity: { id: '1', ticketRef: 'one' } }),
    );
  jest.mocked(fetchFileUpload).mockRejectedValueOnce(new TypeError('Network request failed'));
  let confirmRetry: (isYes: boolean) => void = () => undefined;
  jest.mocked(showConfirmation).mockReturnValueOnce(
    new Promise((resolve) => {
      confirmRetry = resolve;
    }),
  );
  act(() => void result.current.sendMedia(photo));
  await waitFor(() => expect(showConfirmation).toHaveBeenCalledTimes(1));
  expect(result.current.isSending).toBe(true);
  await act(async () => confirmRetry(true));
  expect(store.getState().supportReducers.activities).toHaveLength(1);
  expect(result.current.isSending).toBe(false);

  jest.mocked(fetchFileUpload).mockRejectedValueOnce(Object.assign(new Error(), { type: 'EXCEPTION_FILE_TOO_LARGE' }));
  await act(() => result.current.sendMedia(photo));
  expect(showConfirmation).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ text: 'The file is too large.' }));
});

test('does not duplicate a comment when its photo is sent again after a lost response', async () => {
  const { result } = use();
  const comments: unknown[] = [];
  let uploads = 0;
  jest.mocked(fetchApi).mockImplementation(async (path, options) => {
    if (path.endsWith('upload_url')) return response({ media: { key: `key ${++uploads}` } });
    if (!options) return response({ ticket: { id: 'one' }, activities: [] });
    comments.push([options?.body, options?.headers]);
    if (comments.length === 1) throw new TypeError('Network request failed');
    return response({ activity: { id: '1', ticketRef: 'one' } });
  });
  jest.mocked(showConfirmation).mockResolvedValue(true);
  await act(() => result.current.sendMedia(photo));
  expect(comments).toHaveLength(2);
  expect(comments[1]).toEqual(comments[0]);
});

test('shows a draft only to its author when another user signs in on the open page', () => {
  const { result, store } = use();
  const signIn = (userRef: string) =>
    act(() => void store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } })));
  const signOut = () => act(() => void store.dispatch(FETCH_FAILURE_UNAUTHORIZED()));
  const write = (text: string) => act(() => result.current.setText(text));
  write('Hello');
  signIn('anna');
  expect(result.current.text).toBe('Hello');
  signOut();
  expect(result.current.text).toBe('');
  signIn('anna');
  expect(result.current.text).toBe('Hello');
  signIn('ben');
  expect(result.current.text).toBe('');
  write('Hi');
  // The device only keeps the drafts of the user who is signed in.
  signIn('anna');
  expect(result.current.text).toBe('');
});
