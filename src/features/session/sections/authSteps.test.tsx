import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS } from '@/data/api/exceptions';
import { tap } from '@/data/hooks/tapForTests';
import { showAlert } from '@/platform/dialogs';
import { AuthStepCode } from './AuthStepCode';
import { AuthStepEmail } from './AuthStepEmail';

jest.mock('@/platform/dialogs');
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.useFakeTimers();

const wrapper = ({ children }: { children: React.ReactNode }) => <IntlProvider locale="en">{children}</IntlProvider>;
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test('explains why no code can be sent, and lets the user try again', async () => {
  const fetchCodeRequest = jest.fn(async (_: string) => undefined);
  const onAuthStepCodeSet = jest.fn();
  render(
    <AuthStepEmail
      email=""
      networkTitle="Harbor"
      fetchCodeRequest={fetchCodeRequest}
      onAuthStepCodeSet={onAuthStepCodeSet}
    />,
    { wrapper },
  );
  await tap('Continue');
  expect(screen.getByText(/double-check that the address is correct/)).toBeTruthy();

  type('Email', 'mira@example.con');
  fireEvent(screen.getByLabelText('Email'), 'blur');
  expect(screen.getByText(/Did you mean mira@example.com\?/)).toBeTruthy();
  expect(fetchCodeRequest).not.toHaveBeenCalled();

  type('Email', 'mira@example.com');
  fetchCodeRequest.mockRejectedValueOnce({ status: 400, type: EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS });
  await tap('Continue');
  expect(screen.getByText('Too many attempts. Please try again later.')).toBeTruthy();

  // The address is valid, so the user can submit it again unchanged.
  fetchCodeRequest.mockRejectedValueOnce(new TypeError('Network request failed'));
  await tap('Continue');
  expect(screen.queryByText(/double-check that the address is correct/)).toBeNull();
  await tap('Continue');
  expect(onAuthStepCodeSet).toHaveBeenCalledWith('mira@example.com');
});

describe('the input for the code', () => {
  const fetchCodeRequest = jest.fn(async () => undefined);
  const fetchCodeValidateLogin = jest.fn(async (_: string) => undefined);
  const onSignedIn = jest.fn();
  const queryResend = () => screen.queryByRole('button', { name: "Haven't received the code?" });

  beforeEach(() => {
    jest.clearAllMocks();
    render(
      <AuthStepCode
        email="mira@example.com"
        fetchCodeRequest={fetchCodeRequest}
        fetchCodeValidateLogin={fetchCodeValidateLogin}
        onSignedIn={onSignedIn}
        onAuthStepEmailSet={jest.fn()}
      />,
      { wrapper },
    );
  });

  test('offers to send another code when one is rejected, because it may have been used up', async () => {
    fetchCodeValidateLogin.mockRejectedValueOnce({ status: 400 });
    expect(queryResend()).toBeNull();
    await act(async () => type('Confirmation Code', ' 123 4567'));
    expect(fetchCodeValidateLogin).toHaveBeenLastCalledWith('123456');
    expect(screen.getByText('Type a valid code from the email message.')).toBeTruthy();
    expect(screen.getByDisplayValue('123456')).toBeTruthy();
    expect(queryResend()).toBeEnabled();
    await pass(10);
    expect(queryResend()).toBeEnabled();
  });

  test('signs in when the sixth digit is typed', async () => {
    await act(async () => type('Confirmation Code', '654321'));
    expect(onSignedIn).toHaveBeenCalledTimes(1);
    await pass(10);
    expect(queryResend()).toBeNull();
  });

  test('offers to send another code after 10 seconds, and again 10 seconds later', async () => {
    await pass(9);
    expect(queryResend()).toBeNull();
    await pass(1);
    await tap("Haven't received the code?");
    expect(screen.getByText(/Type the code from the latest email message\./)).toBeTruthy();
    expect(queryResend()).not.toBeBusy();
    await pass(9);
    expect(queryResend()).toBeDisabled();
    await pass(1);
    expect(queryResend()).toBeEnabled();
    expect(fetchCodeRequest).toHaveBeenCalledTimes(1);

    fetchCodeRequest.mockRejectedValueOnce({ status: 429, type: EXCEPTION_AUTH_TOO_MANY_FAILED_REQUESTS });
    await tap("Haven't received the code?");
    expect(jest.mocked(showAlert).mock.lastCall?.[0].text).toBe('Too many attempts. Please try again later.');
    expect(queryResend()).toBeEnabled();
  });
});
