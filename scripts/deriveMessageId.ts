import { createHash } from 'node:crypto';

/** Returns the id that Babel derives from an English text. */
export const deriveMessageId = (text: string) => createHash('sha512').update(text).digest('base64').slice(0, 6);
