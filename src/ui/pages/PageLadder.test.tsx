import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { getErrorWithFields } from '@/data/api/apiError';
import type { Load } from '@/data/hooks/useLoad';
import { createStore } from '@/data/store/createStore';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { PageLadder } from './PageLadder';

jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const loaded: Load = { isLoading: false, isRefreshing: false, reload: async () => undefined };
const failed = (type?: string): Load => ({ ...loaded, error: getErrorWithFields({ type }) });

function draw(load: Load, record?: string, rest = {}) {
  render(
    <Provider store={createStore()}>
      <ThemeProviderNative>
        <IntlProvider locale="en">
          <PageLadder load={load} record={record} missingText="It is gone." failedText="It did not work." {...rest}>
            {(text) => <Text>{text}</Text>}
          </PageLadder>
        </IntlProvider>
      </ThemeProviderNative>
    </Provider>,
  );
}

test.each([
  ['a stored record, whatever became of the fresh one', failed(), 'Stored', {}, 'Stored'],
  [
    'a missing record only when the server says so',
    failed('EXCEPTION_PROPERTY_NOT_FOUND'),
    undefined,
    {},
    'It is gone.',
  ],
  ['a way to try again after any other failure', failed(), undefined, {}, 'Retry'],
  ['the way in before anything else', loaded, 'Stored', { isLoginRequired: true, isForbidden: true }, 'Log In'],
  [
    'a refusal before the record',
    loaded,
    'Stored',
    { isForbidden: true },
    "You don't have permission to access this page.",
  ],
])('shows %s', (_, load, record, rest, text) => {
  draw(load, record, rest);
  expect(screen.getByText(text)).toBeTruthy();
});

test('says nothing of a record before the first answer', () => {
  draw({ ...loaded, isLoading: true });
  expect(screen.queryByText('It is gone.')).toBeNull();
});
