import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { fetchApi } from '@/data/api/fetchApi';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { tap } from './tapForTests';
import { useFetch } from './useFetch';

jest.mock('@/data/api/fetchApi');
jest.useFakeTimers();

function Balance({ path = '/balance' }) {
  const { response: answer, reload } = useFetch<{ credits: string }>(path);
  return (
    <Text role="button" onPress={reload}>
      {answer ? answer.credits : 'unknown'}
    </Text>
  );
}

const answerWith = (answer: object) =>
  jest.mocked(fetchApi).mockImplementation(async () => ({ ok: true, status: 200, json: <Body,>() => answer as Body }));

test('lets the user retry when the response is empty', async () => {
  answerWith({});
  render(<Balance />, { wrapper: ({ children }) => <Provider store={createStore()}>{children}</Provider> });
  answerWith({ credits: '7' });
  await tap('unknown');
  expect(await screen.findByText('7')).toBeOnTheScreen();
});

test('doesn’t show cached data of one user to the next', async () => {
  const store = createStore();
  const signIn = (userRef: string) => store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef } }));
  const createPage = (isOpen: boolean) => (
    <Provider store={store}>{isOpen && <Balance path="/other/balance" />}</Provider>
  );

  signIn('ann');
  answerWith({ credits: '7' });
  const { rerender } = render(createPage(true));
  expect(await screen.findByText('7')).toBeOnTheScreen();

  rerender(createPage(false));
  jest.mocked(fetchApi).mockReturnValue(new Promise(() => undefined));
  rerender(createPage(true));
  expect(screen.getByText('7')).toBeOnTheScreen();

  rerender(createPage(false));
  await act(async () => signIn('ben'));
  rerender(createPage(true));
  expect(screen.getByText('unknown')).toBeOnTheScreen();
});
