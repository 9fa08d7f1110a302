import { act, renderHook } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { postFile } from '@/platform/files';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';
import { useSendMessage } from './useSendMessage';

jest.mock('@/platform/randomId', () => ({ createTimeId: () => 'new' }));
jest.mock('@/platform/files', () => ({ postFile: jest.fn() }));
jest.mock('../client/MiddlewareWebSocketChats', () => ({ useWebSocketChats: jest.fn() }));

test.each([
  ['goes out once it is uploaded', 'ben', 1],
  ['is not sent in the name of somebody else, who signed in meanwhile', 'mei', 0],
])('a file %s', async (_, userRef, count) => {
  const send = jest.fn();
  jest.mocked(useWebSocketChats).mockReturnValue({ send } as never);
  const attachment = { key: 'plan', uploadUrl: 'https://files.example', uploadUrlFields: {} };
  jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(JSON.stringify({ attachment })));
  let finishUpload = () => {};
  jest
    .mocked(postFile)
    .mockImplementation(() => new Promise((resolve) => (finishUpload = () => resolve({ status: 204, text: '' }))));
  const store = createStore();
  const signIn = (id: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: id, user: { id } } }));
  signIn('ben');
  const { result } = renderHook(() => useSendMessage({ userId: 'grace', user: undefined }), {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <IntlProvider locale="en">{children}</IntlProvider>
      </Provider>
    ),
  });

  const file = { name: 'plan.pdf', type: 'application/pdf', uri: 'plan', size: 1 };
  await act(async () => void result.current.sendFile({ file }));
  expect(postFile).toHaveBeenCalled();
  await act(async () => void signIn(userRef));
  await act(async () => finishUpload());
  expect(send).toHaveBeenCalledTimes(count);
});
