import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { type ApiError, getErrorWithFields } from '@/data/api/apiError';
import type { LoadState } from '@/data/hooks/useLoad';
import { FETCH_FAILURE_UNAUTHORIZED, FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { createStore } from '@/data/store/createStore';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { PageLoadGate } from './PageLoadGate';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.mock('@/ui/navigation/useLeavePage', () => ({ useLeavePage: () => jest.fn() }));

const NO_PERMISSION = "You don't have permission to access this page.";

const loaded: LoadState = { isLoading: false, isRefreshing: false, reload: async () => undefined };
const failed = (fields: Partial<ApiError> = {}): LoadState => ({ ...loaded, error: getErrorWithFields(fields) });

interface Shown {
  load: LoadState;
  record?: string | unknown[];
  hasAccess?: boolean;
  unavailableText?: string;
  isSignedIn?: boolean;
}

function draw({ isSignedIn, record, ...props }: Shown) {
  const store = createStore();
  store.dispatch(
    isSignedIn ? FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'ann' } }) : FETCH_FAILURE_UNAUTHORIZED(),
  );
  render(
    <Provider store={store}>
      <ThemeProviderNative>
        <IntlProvider locale="en">
          <PageLoadGate {...props} record={record} notFoundText="It is gone." connectionErrorText="It did not work.">
            {(shown) => <Text>{typeof shown === 'string' ? shown : `${shown.length} rows`}</Text>}
          </PageLoadGate>
        </IntlProvider>
      </ThemeProviderNative>
    </Provider>,
  );
}

test.each([
  ['a stored record, while a fresh one fails', { load: failed(), record: 'Stored' }, 'Stored'],
  ['a missing record when the server says so', { load: failed({ type: 'EXCEPTION_ROOM_NOT_FOUND' }) }, 'It is gone.'],
  ['a way to try again after any other failure', { load: failed() }, 'Retry'],
  ['nothing of an empty list that failed to load', { load: failed(), record: [] }, 'Retry'],
  ['an empty list once it was answered', { load: loaded, record: [] }, '0 rows'],
  ['the way in to signed-out people without access', { load: loaded, record: 'Stored', hasAccess: false }, 'Log In'],
  ['the way in where the server asks for it', { load: failed({ status: 401 }), record: 'Stored' }, 'Log In'],
  ['why a page is closed', { load: loaded, record: 'Stored', unavailableText: 'Not here.' }, 'Not here.'],
  ['a refusal to others', { load: loaded, record: 'Stored', hasAccess: false, isSignedIn: true }, NO_PERMISSION],
  ['the refusal of the server', { load: failed({ status: 403 }), isSignedIn: true }, NO_PERMISSION],
])('shows %s', (_, props, text) => {
  draw(props);
  expect(screen.getByText(text)).toBeTruthy();
});

test('says nothing of a record before the first answer', () => {
  draw({ load: { ...loaded, isLoading: true } });
  expect(screen.queryByText('It is gone.')).toBeNull();
});

test('offers the way in to somebody who was refused because their session has ended', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}', { status: 401 }));
  draw({ load: failed({ status: 403 }), isSignedIn: true });
  expect(await screen.findByText('Log In')).toBeTruthy();
});
