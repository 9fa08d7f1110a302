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

/** Failures that another service explains best: the server passes its words on. */
const typesWithServerText: unknown[] = [
  EXCEPTION_KISI_UNAUTHORIZED,
  EXCEPTION_KISI_UNLOCK_ERROR,
  EXCEPTION_PAYMENT_FAILED,
];

/** The user's text for whatever was thrown: its `type` says what it was, or else its `status` that a record is gone. */
export function getErrorMessage(error: unknown, intl: IntlShape): string {
  const { type = '', message, maxSize, status } = (error ?? {}) as Partial<ApiError>;
  if (message && typesWithServerText.includes(type)) return message;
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

/** Why something could not be fetched. Only of a server that was never reached nobody knows more than `unansweredText`. */
export const getLoadErrorText = (error: ApiError | undefined, intl: IntlShape, unansweredText?: string): string =>
  (hasNoResponse(error) && unansweredText) || getErrorMessage(error, intl);

export function getAlertErrorOptions(error: unknown, intl: IntlShape): AlertOptions {
  return {
    title: intl.formatMessage({ id: 'alert-error-title', defaultMessage: 'Error' }),
    text: getErrorMessage(error, intl),
  };
}

export function alertError(options: AlertOptions) {
  showAlert(options);
}

/** Tells the user of a failure, unless nobody waits for that work any more. */
export function alertUnlessSilent(error: unknown, intl: IntlShape) {
  if (error instanceof SilentError) return;
  refetchPages();
  alertError(getAlertErrorOptions(error, intl));
}

/** It goes away by itself. What has to be read, since nothing else says it, is shown with `showAlert`. */
export function alertSuccess({ text }: { text: string }) {
  showToast(text);
}
