import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { setAppStore } from '@/data/api/session';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { showAlert } from '@/platform/dialogs';
import { useCommentForm } from './useCommentForm';

jest.mock('@/platform/dialogs');
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const signIn = () => FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ben' } });

function use() {
  const store = createStore();
  setAppStore(store);
  store.dispatch(signIn());
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <IntlProvider locale="en">{children}</IntlProvider>
    </Provider>
  );
  const options = { activityId: 'post', organizationId: 'pier', onSent: () => undefined };
  const open = () => renderHook(() => useCommentForm(options), { wrapper });
  return { ...open(), open, store };
}

const send = async ({ current }: { current: ReturnType<typeof useCommentForm> }) => {
  act(() => current.submit());
  await waitForResponses();
};

test('keeps a reply that the user starts while another comment is being sent', async () => {
  const sent: object[] = [];
  let arrive = () => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
    sent.push(JSON.parse(String(options?.body)).reaction);
    return new Promise((resolve) => (arrive = () => resolve(new Response('{"reaction":{"type":"comment"}}'))));
  });
  const { result } = use();
  act(() => result.current.setText('Nice'));
  await act(async () => void result.current.submit());
  act(() => result.current.reply({ id: 'c7', userRef: 'u7', user: { name: 'Grace' } } as ActivityReaction));
  arrive();
  await waitForResponses();
  expect(result.current.text).toBe('@grace ');

  await act(async () => void result.current.submit());
  arrive();
  await waitForResponses();
  expect(result.current.text).toBe('');
  expect(sent).toMatchObject([{ data: { text: 'Nice' } }, { data: { text: '@u7' }, parentReactionRef: 'c7' }]);
});

test('keeps the reply target when the mention is removed, unless the form is closed while it is empty', async () => {
  const sent: object[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    sent.push(JSON.parse(String(options?.body)).reaction);
    return new Response('{"reaction":{"type":"comment"}}');
  });
  const { result, unmount, open } = use();
  const replyWithoutMention = () => {
    act(() => result.current.reply({ id: 'c7', userRef: 'u7', user: { name: 'Grace' } } as ActivityReaction));
    act(() => result.current.setText(''));
  };
  replyWithoutMention();
  act(() => result.current.setText('Thanks'));
  await send(result);
  replyWithoutMention();
  unmount();
  const { result: next } = open();
  act(() => next.current.setText('Hello'));
  await send(next);
  expect(sent).toMatchObject([{ parentReactionRef: 'c7' }, { data: { text: 'Hello' } }]);
  expect(sent[1]).not.toHaveProperty('parentReactionRef');
});

test('a reply counts as typed text once it contains more than the mention', () => {
  const { result, store } = use();
  const isTyped = () => store.getState().draftsReducers.drafts.some(({ isEmpty }) => !isEmpty);
  act(() => result.current.reply({ id: 'c7', userRef: 'u7', user: { name: 'Grace' } } as ActivityReaction));
  expect([result.current.text, isTyped()]).toEqual(['@grace ', false]);
  act(() => result.current.setText('@grace Yes'));
  expect(isTyped()).toBe(true);
});

test('shows an error if the session has expired, and restores the comment after signing in', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}', { status: 401 }));
  const { result, store } = use();
  act(() => result.current.setText('Nice'));
  await send(result);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(result.current.text).toBe('');
  act(() => void store.dispatch(signIn()));
  expect(result.current.text).toBe('Nice');
});
