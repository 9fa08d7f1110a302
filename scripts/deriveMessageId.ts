import { createHash } from 'node:crypto';

/** The id that the builds of the app give to an English text. */
export const deriveMessageId = (text: string) => createHash('sha512').update(text).digest('base64').slice(0, 6);
