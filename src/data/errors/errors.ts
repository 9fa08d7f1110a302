import type { IntlShape } from 'react-intl';
import { type ApiError, hasNoResponse } from '@/data/api/apiError';
import {
  EXCEPTION_FILE_TOO_LARGE,
  EXCEPTION_KISI_UNAUTHORIZED,
  EXCEPTION_KISI_UNLOCK_ERROR,
  EXCEPTION_PAYMENT_FAILED,
} from '@/data/api/exceptions';
import { refetchPages } from '@/data/api/pageRefetches';
import { SilentError } from '@/data/api/silentError';
import { showAlert } from '@/platform/dialogs';
import { showToast } from '@/platform/toast';
import { credentialNames, errorMessages } from './errorMessages';

export interface AlertOptions {
  title?: string;
  text: string;
}

/** Error types with a message from a third-party service, which the server passes on. */
const typesWithServiceMessage: unknown[] = [
  EXCEPTION_KISI_UNAUTHORIZED,
  EXCEPTION_KISI_UNLOCK_ERROR,
  EXCEPTION_PAYMENT_FAILED,
];

/** Returns the message for an error by its `type`. If the type is unknown, a `status` of 404 means a deleted record. */
export function getErrorMessage(error: unknown, intl: IntlShape): string {
  const { type = '', message, maxSize, status } = (error ?? {}) as Partial<ApiError>;
  if (message && typesWithServiceMessage.includes(type)) return message;
  if (type === EXCEPTION_FILE_TOO_LARGE && maxSize)
    return intl.formatMessage(
      { defaultMessage: 'The file is too large. The maximum size is {maxSize}.' },
      { maxSize: String(maxSize) },
    );

  const label = credentialNames.get(type);
  if (label) return intl.formatMessage({ defaultMessage: 'The {label} is not valid.' }, { label });

  const text = errorMessages.get(type);
  if (text) return intl.formatMessage(text);
  if (status === 404) return intl.formatMessage({ defaultMessage: 'This no longer exists.' });
  return intl.formatMessage({
    id: 'suite-alerts-errors-internal-error',
    defaultMessage: 'Something went wrong. Try again.',
  });
}

/** Returns the message for a failed fetch, by default `connectionErrorText` if there was no response. */
export const getLoadErrorText = (error: ApiError | undefined, intl: IntlShape, connectionErrorText?: string): string =>
  (hasNoResponse(error) && connectionErrorText) || getErrorMessage(error, intl);

/** Pass a `title` that names what has failed if the user may have left its page in the meantime. */
export function getAlertErrorOptions(
  error: unknown,
  intl: IntlShape,
  title = intl.formatMessage({ id: 'alert-error-title', defaultMessage: 'Error' }),
): AlertOptions {
  return {
    title,
    text: getErrorMessage(error, intl),
  };
}

export function alertError(options: AlertOptions) {
  showAlert(options);
}

/** Shows an alert, unless the error is a `SilentError`. */
export function alertUnlessSilent(error: unknown, intl: IntlShape, title?: string) {
  if (error instanceof SilentError) return;
  refetchPages();
  alertError(getAlertErrorOptions(error, intl, title));
}

/** Shows a toast. If the user has to read the text, use `showAlert` instead. */
export function alertSuccess({ text }: { text: string }) {
  showToast(text);
}
