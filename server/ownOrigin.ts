import type { IncomingMessage } from 'node:http';

/**
 * Stands in stored addresses for this server, which phones, browsers and tests reach under different names.
 * Each answer carries the name that its request used.
 */
export const ownOrigin = 'http://this-server.invalid';

const hostName = /^([\w.-]{1,253}|\[[\da-f:.]{2,45}\])(:\d{1,5})?$/i;

/** How whoever sent a request reaches this server. What is no host names nothing. */
export function getOrigin({ headers: { host = '', 'x-forwarded-proto': protocol } }: Pick<IncomingMessage, 'headers'>) {
  return hostName.test(host) ? `${protocol === 'https' ? 'https' : 'http'}://${host}` : ownOrigin;
}

/** An answer as its reader gets it. */
export const replaceOwnOrigin = (text: string, origin: string) => text.replaceAll(ownOrigin, () => origin);
