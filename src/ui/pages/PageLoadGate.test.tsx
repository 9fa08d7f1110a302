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
jest.mock('@/ui/navigation/useGoBack', () => ({ useGoBack: () => jest.fn() }));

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

function renderGate({ isSignedIn, record, ...props }: Shown) {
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
  ['the stored record when the request has failed', { load: failed(), record: 'Stored' }, 'Stored'],
  [
    '"not found" when the server does not know the record',
    { load: failed({ type: 'EXCEPTION_ROOM_NOT_FOUND' }) },
    'It is gone.',
  ],
  [
    '"not found" when a stored record no longer exists',
    { load: failed({ status: 404 }), record: 'Stored' },
    'It is gone.',
  ],
  ['a retry button after any other error', { load: failed() }, 'Retry'],
  ['a retry button when an empty list has failed to load', { load: failed(), record: [] }, 'Retry'],
  ['an empty list once the server has responded', { load: loaded, record: [] }, '0 rows'],
  ['a login button to guests without access', { load: loaded, record: 'Stored', hasAccess: false }, 'Log In'],
  [
    'a login button when the server responds with status 401',
    { load: failed({ status: 401 }), record: 'Stored' },
    'Log In',
  ],
  [
    'the reason when a page is unavailable',
    { load: loaded, record: 'Stored', unavailableText: 'Not here.' },
    'Not here.',
  ],
  [
    'an error to signed-in users without access',
    { load: loaded, record: 'Stored', hasAccess: false, isSignedIn: true },
    NO_PERMISSION,
  ],
  [
    'an error when the server responds with status 403',
    { load: failed({ status: 403 }), isSignedIn: true },
    NO_PERMISSION,
  ],
])('a page that loads a record shows %s', (_, props, text) => {
  renderGate(props);
  expect(screen.getByText(text)).toBeTruthy();
});

test('does not show "not found" before the first response', () => {
  renderGate({ load: { ...loaded, isLoading: true } });
  expect(screen.queryByText('It is gone.')).toBeNull();
});

test('shows a login button when access was denied because the session has expired', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}', { status: 401 }));
  renderGate({ load: failed({ status: 403 }), isSignedIn: true });
  expect(await screen.findByText('Log In')).toBeTruthy();
});
