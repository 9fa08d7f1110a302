import type { IncomingMessage } from 'node:http';

/**
 * Placeholder for the server's origin in stored URLs, because phones, browsers and tests use different host names.
 * Responses contain the host name of their request instead.
 */
export const originPlaceholder = 'http://this-server.invalid';

const hostNamePattern = /^([\w.-]{1,253}|\[[\da-f:.]{2,45}\])(:\d{1,5})?$/i;

/**
 * Returns the origin at which the client has reached the server, or the placeholder if the `Host` header is invalid.
 */
export function getOrigin({ headers: { host = '', 'x-forwarded-proto': protocol } }: Pick<IncomingMessage, 'headers'>) {
  return hostNamePattern.test(host) ? `${protocol === 'https' ? 'https' : 'http'}://${host}` : originPlaceholder;
}

/** Replaces the placeholder in a response. */
export const replaceOriginPlaceholder = (text: string, origin: string) =>
  text.replaceAll(originPlaceholder, () => origin);
