import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { useCommentForm } from './useCommentForm';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

test('who answers somebody else while a comment is on its way goes on with that', async () => {
  const sent: object[] = [];
  let arrive = () => {};
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
    sent.push(JSON.parse(String(options?.body)).reaction);
    return new Promise((resolve) => (arrive = () => resolve(new Response('{"reaction":{"type":"comment"}}'))));
  });
  const store = createStore();
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ben' } }));
  const { result } = renderHook(
    () => useCommentForm({ activityId: 'post', organizationId: 'pier', onSent: () => undefined }),
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>
          <IntlProvider locale="en">{children}</IntlProvider>
        </Provider>
      ),
    },
  );
  act(() => result.current.setText('Nice'));
  await act(async () => result.current.submit());
  act(() => result.current.reply({ id: 'c7', userRef: 'u7', user: { name: 'Grace' } } as ActivityReaction));
  await act(async () => arrive());
  expect(result.current.text).toBe('@grace ');

  await act(async () => result.current.submit());
  await act(async () => arrive());
  expect(result.current.text).toBe('');
  expect(sent).toMatchObject([{ data: { text: 'Nice' } }, { data: { text: '@u7 ' }, parentReactionRef: 'c7' }]);
});
